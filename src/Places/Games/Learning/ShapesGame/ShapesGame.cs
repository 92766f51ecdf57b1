using Game.Animation.Parametric;
using Game.Characters.Props;
using Game.Input.Dragging;
using Game.Script.Tasks;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Learning.ShapesGame;

/// <summary>
/// Inside a rocket nothing has any weight, and Zimble floats upside down. Three hatches swallow what has the shape of their mouths, and burp.
/// </summary>
public sealed class ShapesGame : GameScene
{
    protected override bool HostPlays => true;
    protected override float HostAt => 0.13f;

    SceneObject bubble = null!;

    static readonly (ShapesGameShape Shape, string Picture, float Height)[] Things =
    [
        (ShapesGameShape.Circle, Pictures.SpaceBiscuit, 1.7f), (ShapesGameShape.Circle, Pictures.SpaceDoughnut, 1.7f),
        (ShapesGameShape.Circle, Pictures.SpaceButton, 1.6f), (ShapesGameShape.Circle, Pictures.SpaceClock, 1.8f),
        (ShapesGameShape.Triangle, Pictures.SpacePizza, 1.9f), (ShapesGameShape.Triangle, Pictures.SpaceMelon, 1.8f),
        (ShapesGameShape.Triangle, Pictures.SpaceCheese, 1.8f), (ShapesGameShape.Triangle, Pictures.SpacePartyHat, 1.9f),
        (ShapesGameShape.Square, Pictures.SpaceChocolate, 1.15f), (ShapesGameShape.Square, Pictures.SpaceLetter, 1.25f),
        (ShapesGameShape.Square, Pictures.SpaceDomino, 1.2f), (ShapesGameShape.Square, Pictures.SpacePhoto, 1.35f)
    ];

    protected override void PutPlace(GameBaseController game) => Rocket.Put(this, TallBoard("Cabin", 12));

    protected override GameBaseController PutGame(SceneObject game)
    {
        Friends[0].Position += new Vector3(0, 0.75f, 0);
        Friends[0].Add<Weightless>();
        // His head is below, and beside him things float.
        bubble = ShapesGameShapeBubble.Put(Hud.Object, new(0.05f, -0.68f, 0));
        bubble.Get<FollowEffect>()!.Target = Friends[0];

        // A narrow screen has smaller things, and less room between them.
        var (air, half) = (TallBoard("Air", 3.7f), Screen.Width / 200f);
        var size = Math.Clamp(half / 9.6f, 0.8f, 1);
        SceneObject Mark(string name, float x, float y) => new(name, air) { LocalPosition = new(x, y, 0), LocalScale = new(size) };
        return game.Add<ShapesGameController>(g =>
        {
            g.dragTargets =
            [
                Hatch(Mark("HatchCircle", -0.34f * half, -3.2f), ShapesGameShape.Circle, Pictures.HatchRound, Pictures.MouthRound, 1.62f, 1),
                Hatch(Mark("HatchTriangle", 0.14f * half, -3.2f), ShapesGameShape.Triangle, Pictures.HatchTriangle, Pictures.MouthTriangle, 1.5f, 1.3f),
                Hatch(Mark("HatchSquare", 0.67f * half, -3.2f), ShapesGameShape.Square, Pictures.HatchLong, Pictures.MouthLong, 1.3f, 0.75f)
            ];
            (g.draggableTemplates, g.figuresMin, g.figuresMax) = ([.. Things.Select(thing => Thing(thing.Shape, thing.Picture, thing.Height * size))], Things.Length, Things.Length);
            // The upper right corner belongs to the parents.
            (g.LeftBorder1, g.RightBorder1) = (Mark("LeftBorder1", -0.5f * half, 3.2f), Mark("RightBorder1", 0.85f * half, 3.2f));
            (g.LeftBorder2, g.RightBorder2) = (Mark("LeftBorder2", -0.5f * half, 0.9f), Mark("RightBorder2", 0.92f * half, 0.9f));
            (g.DragZPosition, g.DraggableObjectColliderFactor, g.TargetObjectColliderFactor) = (Mark("DragZPosition", 0, 0), 0.6f, 1);
            (g.wrongItem, g.correctItem) = (Media.Find<Sound>(Sounds.Wrong), Media.Find<Sound>(Sounds.Right));
            (g.positiveAction, g.gameStart) = (Media.Find<Sound>(Sounds.Win), Media.Find<Sound>(Sounds.Show));
        });
    }

    static Template Thing(ShapesGameShape shape, string look, float height) => new(look, () =>
    {
        var thing = TouchPicture.Create(look, height, order: 20);
        var picture = thing.Find("Picture")!;
        picture.Tag = "mainMesh";
        picture.Add<ParametricAnimationFloating>();
        picture.Add<BumpEffect>();
        thing.Add<ActiveObjectAnimationController>();
        thing.Add<DraggableObject>(d => (d.objectType, d.objName, d.MoveBackSpeed) = (shape, look, 4));
        return thing;
    });

    /// <param name="eyes">How high above its middle its eyes are.</param>
    static DragTarget Hatch(SceneObject hatch, ShapesGameShape shape, string frame, string mouth, float eyes, float pitch)
    {
        hatch.AddSprite(frame, 0, 0, 5).Object.Tag = "mainMesh";
        var open = hatch.AddSprite(mouth, 0, 0, 6).Object;
        open.Add<BumpEffect>();
        SceneObject[] pupils = [.. new[] { -0.42f, 0.42f }.Select(x => hatch.AddSprite(Pictures.HatchEye, x, eyes, 7).Object.AddSprite(Pictures.HatchPupil, 0, 0, 8).Object)];
        hatch.Add<HungryHatch>(h => (h.Mouth, h.Pupils, h.Pitch) = (open, pupils, pitch));
        return hatch.Add<DragTarget>(t => t.objectType = shape);
    }

    protected override void Write(CommandGraph table, Role zimble)
    {
        const string line = ShapesGameController.Line;
        GraphTask ShowShape() => new ShowShapesBubbleTask(bubble, Param.Named<int>(ShapesGameController.ShapeIndex), time: 5);
        table
            .On(StartGame, () => [StandardRows.Story(zimble.Say(Voices.ShapesGame_floats)), zimble.Say(Voices.ShapesGame_hungry)])
            .On(StartGameLate, () => [zimble.Say(Voices.ShapesGame_feed)])
            .On(WrongReaction, () => [zimble.SayFrom(line)])
            .On(ManyWrongReactions, () => [ShowShape(), zimble.SayFrom(line)])
            .On(LongPause, () => [ShowShape(), Reminder.NotAgain(zimble.SayFrom(line)), Reminder.Of(zimble.SayFrom(ShapesGameController.Line2))])
            .On(LongPauseHint, () => [zimble.SayFrom(line)])
            .On(Complete, () => [zimble.Say(Voices.ShapesGame_full), zimble.Say(Voices.ShapesGame_head)]);
    }
}
