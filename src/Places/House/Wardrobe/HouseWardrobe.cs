using Game.Application.Start;
using Game.Script.Tasks;

namespace Places.House.Wardrobe;

/// <summary>Eleven hats and one head. Zimble plays each hat for a moment, and wears the last one wherever he goes. The way out is the open door.</summary>
public sealed class HouseWardrobe : HouseRoom
{
    const float Wide = 4.36f, High = 2.45f, Distance = 8, Bottom = -0.12f;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "House/Wardrobe", "Sets"];

    /// <summary>All hats are seen on every screen, also the one on his head; a narrow one shows more of the wall, a wide one more of the room.</summary>
    protected override void Aim(Camera eye)
    {
        var high = MathF.Max(High, Wide * Screen.Height / Screen.Width);
        (eye.Object.Position, eye.FieldOfView, eye.Backdrop) = (new(0, Bottom + high / 2, -Distance), 2 * MathF.Atan(high / 2 / Distance) * Calc.ToDegrees, Backdrop.Sky);
    }

    protected override void PutRoom()
    {
        var alone = PutStage();
        HouseLook.RoomLight(this);
        var room = Put("Room");
        HatRoom.Put(room);
        var door = HatRoom.Door(room);
        var friend = PutFriend(CharacterNamesEnum.Zimble, 0.36f);
        // He wears the hats, so he is as large as the room allows.
        friend.LocalScale *= 1.4f;
        EmptyTapController.Put(this);

        var zimble = Role.Of(CharacterNamesEnum.Zimble);
        var table = StandardRows.Of(zimble, Voices.HouseWardrobe_task).Write(zimble, friend)
            // The house knows other friends, until this room is shown.
            .On(CharacterGameCommand.StartGame, () => [new InitSceneTask { interactCharacters = false }, zimble.Say(Voices.HouseWardrobe_hello, GestureTypeEnum.HandsToSides)])
            .On(CharacterGameCommand.StartGameLate, () => [zimble.Say(Voices.HouseWardrobe_task, GestureTypeEnum.CallForAction)]);
        var wardrobe = HatRoom.PutWardrobe(room, friend, left: -1.76f, right: 1.76f, w =>
        {
            (w.multiSceneAgent, w.Table, w.Door) = (Agent, table, door);
            w.fsmOwner = PutGraph(table.Plan, w.Object);
            Agent.blackboard = w.fsmOwner.Board;
        });
        door.Add<WayOut>(w => w.Agent = Agent);
        if (!alone) return;

        // Alone it needs what the house has for it.
        Put("Clothes").Add<CharactersDataService>();
        Put("Offer").Add<WardrobeDataService>();
        Put("Scene").Add<ScenarioSceneController>().OnStartScene += () => Agent.OnActivate("standaloneHouse");
        Put("Start").Add<StartsAlone>();
    }
}
