/*
 * Lowers the car to y -2 in three seconds, lets Red play "Drag", and lasts at least 25 seconds.
 */
namespace Game.Games.Vehicles.RescuoCartoonGame;

sealed class SnowyNight : Cartoon
{
    protected override void Build()
    {
        Move(0, Hero.Object, 0, -2, 3);
        var vavo = Friend(CharacterNamesEnum.Vavo, -6, -4, 20);
        var red = Friend(CharacterNamesEnum.Red, 6, -4, 20);
        Play(0, red, "Drag");
        End(25);
    }
}
