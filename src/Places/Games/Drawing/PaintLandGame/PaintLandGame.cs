using Game.Characters.Faces;
using Places.Games.Drawing.Shared;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Drawing.PaintLandGame;

/// <summary>The last snow. Where Vavo pushes his long brush, grass comes up, and a mole with sunglasses.</summary>
public sealed class PaintLandGame : GameScene
{
    new const float Depth = 8;

    /// <summary>In x and z. It reaches beyond the picture, because a flood of paint leaves the corners.</summary>
    static readonly Rect Ground = new(-8, -3.8f, 16, 10);

    protected override CharacterNamesEnum Host => CharacterNamesEnum.Vavo;
    // The child pulls him, and the usual answers to hands would do so, too.
    protected override bool HostPlays => true;
    protected override float HostAt => 0.24f;
    protected override string Help => Voices.PaintLand_task;
    protected override Vector2 WalkArea => new(9, 7);

    /// <summary>From above, so that there is much ground.</summary>
    protected override void Aim(Camera eye)
    {
        (eye.Object.Position, eye.Object.Angles) = (new(0, 2.45f, -Depth), new(6.5f, 0, 0));
        (eye.FieldOfView, eye.Backdrop) = (31, Backdrop.Sky);
    }

    protected override void PutPlace(GameBaseController game)
    {
        Put("Music").AddMusic(Sounds.ThawPolka);
        LastSnow.Put(this, ((PaintLandGameController)game).landPlane, Ground, Friends[0]);
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        Friends[0].Get<ActiveObjectInputHandlersController>()!.HandlersGroups.Add(new(InputHandlersControllerStateEnum.None, [InputHandlersTypeEnum.ProxyDrag]));
        Friends[0].Add<Ticklish>();
        var land = Put("LandPlane");
        land.Position = new(Ground.Center.X, 0.01f, Ground.Center.Y);
        land.Add<Model>(m => (m.Mesh, m.Material, m.Order) = (Forms.Ground(Ground.Width, Ground.Height), PaintedOver.Material("#EDF3FB", "#D3E2F4", "#54C24A", soft: 0.014f), PaintedOver.BelowShadows));
        land.Add<Uncovered>();
        var border = Put("Border");
        border.Position = new(0, 0, 3.8f);
        return game.Add<PaintLandGameController>(g =>
        {
            g.character = Friends[0].Get<CharacterBehaviorController>()!;
            g.brush = LongBrush.Put(Put("Long brush"), Friends[0]);
            g.landPlane = land;
            g.zBorder = border;
            g.lerpRect = Ground;
            var (green, pots) = (Color.Of("#4DBB43"), new[]
            {
                (0.45f, "#FF8FC0", Voices.PaintLand_pink), (0.58f, "#4DBB43", ""), (0.71f, "#4C9DF0", Voices.PaintLand_blue), (0.84f, "#FF9838", Voices.PaintLand_orange)
            });
            foreach (var (at, paint, remark) in pots) g.paints.Add(PaintPot.Put(Put("Pot"), Spot(at), paint, remark));
            (g.correctPaint, g.greenColor, g.initColor) = (g.paints[1], green, Color.Of("#FFF3DC"));
            g.Round = [.. new[] { (0.84f, 0.16f), (0.16f, 0.24f), (0.8f, 0.31f), (0.2f, 0.34f), (0.5f, 0.07f), (0.92f, 0.07f), (0.08f, 0.08f) }.Select(at => OnGround(at.Item1, at.Item2))];
            // On a narrow screen one sees less of the ground.
            g.paintLengthMax = 3.4f * MathF.Min(1, Eye.Aspect * 9 / 16);
            g.paintSounds = [.. new[] { Sounds.SlushPush_1, Sounds.SlushPush_2, Sounds.SlushPush_3 }.Select(name => Media.Find<Sound>(name)!)];
            (g.completeSound, g.hideSound, g.rightPaintSound, g.wrongPaintSound) = (Media.Find<Sound>(Sounds.Win), Media.Find<Sound>(Sounds.Hide), Media.Find<Sound>(Sounds.Right), Media.Find<Sound>(Sounds.Wrong));
        });
    }

    /// <summary>The ground under this place of the picture.</summary>
    Vector3 OnGround(float x, float y)
    {
        var ray = Eye.RayAtView(new(x, y, 0));
        return ray.At(-ray.Start.Y / ray.Direction.Y);
    }

    SceneObject Mark(string name, float x, float y)
    {
        var mark = Put(name);
        mark.Position = OnGround(x, y);
        return mark;
    }

    protected override void Write(CommandGraph table, Role vavo)
    {
        var home = Mark("Home", 0.4f, 0.18f);
        SceneObject[] walk = [Mark("Right", 0.78f, 0.16f), Mark("Far", 0.3f, 0.25f), Mark("Middle", 0.55f, 0.14f)];
        table
            .On(StartGame, () => [vavo.Gesture(GestureTypeEnum.Hello, waits: false), vavo.Say(Voices.PaintLand_start, GestureTypeEnum.StrokingBigBelly)])
            .On(StartGameLate, () => [vavo.Say(Voices.PaintLand_which)])
            .On(WrongReaction, () => [vavo.Feel(EmotionTypeEnum.Surprise, 1.5f), vavo.SayFrom(PaintLandGameController.Remark)])
            .Help(LongPause, () => [vavo.Say(Voices.PaintLand_task)])
            .On(RightReaction, () => [vavo.Say(Voices.PaintLand_right)])
            .On(LongPauseHint, () => [vavo.Say(Voices.PaintLand_more)])
            .On(LongPauseHint2, () => [vavo.Say(Voices.PaintLand_pull)])
            .On(CharacterGameCommand.Timeout, () => [vavo.Say(Voices.PaintLand_myself), .. walk.Select(mark => vavo.Run(mark)), vavo.TurnToChild()])
            .On(Complete, () => [vavo.Run(home), vavo.TurnToChild(), Act.Once(vavo.Say(Voices.PaintLand_done, GestureTypeEnum.JoyJump)), vavo.Say(Voices.PaintLand_mole, GestureTypeEnum.StrokingBigBelly)]);
    }
}
