/*
 * Shows five environments at changing times of day, around a game object that has no rules.
 * PutGame builds the light service, the lamp, the two floor switches and the row of buttons, and
 * keeps the DayAndNight in time. PutPlace then gives that object its way to build the scenery, so
 * PutGame has to run first. A place button only sets the environment of the stroll, while the
 * yellow button calls Next.
 */
using Game.Effects.Switches;

namespace Places.Showrooms.Lights;

/// <summary>
/// The places in which games are played, in the light of four times of day. Two big buttons on the floor are the lamps: with one of them it gets dim, and
/// with none only the friends' eyes are seen.
/// </summary>
public sealed class ShowroomLight : GameScene
{
    static readonly (EnvironmentEnum Place, string Button, string? Icon)[] Places =
    [
        (EnvironmentEnum.None, Pictures.ButtonPurple, Pictures.LittleStar), (EnvironmentEnum.SkyOnly, Pictures.ButtonBlue, Pictures.CloudSmall),
        (EnvironmentEnum.SkyAndGround, Pictures.ButtonGreen, Pictures.Tree), (EnvironmentEnum.House, Pictures.ButtonHome, null),
        (EnvironmentEnum.Room, Pictures.ButtonOrange, Pictures.BeachBall),
    ];

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Pictures/Buttons", "Pictures/Nature"];

    protected override float HostAt => 0.2f;
    protected override IReadOnlyList<(CharacterNamesEnum Who, float At)> Guests =>
        [(CharacterNamesEnum.Zuri, 0.38f), (CharacterNamesEnum.Vavo, 0.6f), (CharacterNamesEnum.Red, 0.8f)];

    DayAndNight time = null!;

    protected override void PutPlace(GameBaseController game)
    {
        // Build is set before the first Next, so that this step already has a way to put the
        // scenery.
        time.Build = night => GameSets.Put(this, game, night);
        time.Next();
        game.Environment = Place;
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var stroll = game.Add<Stroll>();
        var room = Put("Light").Add<SceneLightService>(l => l.characterNightRenders = [.. Friends.Select(f => f.Get<CharacterNightRender>()!)]);
        var lamp = new SceneObject("Lamp", room.Object) { Position = new(0, 2.2f, -1.2f) }.Add<Light>(l => (l.Kind, l.Color, l.Reach) = (LightKind.Lamp, Color.Of("#FFD9A0"), 4));
        time = room.Object.Add<DayAndNight>(t => (t.Game, t.Room, t.Lamp) = (stroll, room, lamp));
        var both = room.Object.Add<MultipleLightController>(m => m.FullLightSource = lamp);
        foreach (var (at, color) in new[] { (0.3f, "#FF5C7A"), (0.7f, "#4CC3F7") }) both.LightSwitches.Add(PushButton.Put(this, Spot(at) with { Z = -0.75f }, color, both));

        for (var i = 0; i < Places.Length; i++)
        {
            // place is declared inside the loop, so each button's action keeps its own
            // environment. House has no icon, so its sign is switched off.
            var (place, button, icon) = Places[i];
            var sign = Press(place.ToString(), i, button, () => stroll.Environment = place);
            if (icon is null) sign.Enabled = false;
            else sign.Picture = Media.Find<Picture>(icon);
        }
        // Places.Length is the slot after the last place. time must be set by now, since time.Next
        // is bound to its object here.
        time.Sign = Press("Time of day", Places.Length, Pictures.ButtonYellow, time.Next);
        return stroll;
    }

    /// <returns>The picture on the button.</returns>
    Image Press(string name, int at, string look, Action pressed)
    {
        var button = Hud.Object.AddButton(look, 0, 0, pressed).Object;
        button.Name = name;
        // The slots lie 150 apart around the middle of the top edge: slot 0 gets (0 - 2.5) * 150 =
        // -375 and slot 5 gets 375. The time button fills the extra slot, so the row stays centred
        // when a place is added.
        var box = button.Get<Box>()!;
        (box.AnchorMin, box.AnchorMax, box.Anchored) = (new(0.5f, 1), new(0.5f, 1), new((at - Places.Length / 2f) * 150, -92));
        var sign = new SceneObject("Sign", button).Add<Image>(i => (i.KeepsShape, i.TakesTouches) = (true, false));
        sign.Box.Size = new(78);
        return sign;
    }

    /// <summary>A game without rules.</summary>
    sealed class Stroll : GameBaseController;
}
