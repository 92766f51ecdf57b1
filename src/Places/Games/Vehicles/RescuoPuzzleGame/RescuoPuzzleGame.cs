using Game.Play.Kit;
using static Game.Script.CharacterGameCommand;

namespace Places.Games.Vehicles.RescuoPuzzleGame;

/// <summary>
/// Vavo's workshop. The bare car stands on a lift, and the child chooses its parts, one after the other, from a trolley. The car tries out whatever it gets, and
/// drives away at the end.
/// </summary>
public sealed class RescuoPuzzleGame : GameScene
{
    protected override CharacterNamesEnum Host => CharacterNamesEnum.Vavo;
    protected override string Help => Voices.Common_MenuMain_Vavo_ne_speshi_kakaya_te;

    /// <summary>The distances of the wall and of what stands before it.</summary>
    const float Far = 24, Near = 3.7f;

    Workshop workshop = null!;

    protected override void PutPlace(GameBaseController game)
    {
        TiledFloor.Put(this);
        Friends[0].Add<WearsHardHat>();
        Put("Music").AddMusic(Sounds.Music_Workshop_1, 0.7f);
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.1f, 1, 0.86f), new(48, -24, 0)));
        Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.84f, 0.7f, 0.84f)));
    }

    protected override GameBaseController PutGame(SceneObject game)
    {
        var board = TallBoard("Floor", Near);
        workshop = new(TallBoard("Wall", Far), board);
        game.Add<EduHintController>();
        game.Add<EduSoundController>(s => s.audioSource = game.Get<Speaker>());
        game.Add<PuzzleGameHints>(h => (h.itemsPanelView, h.hintTimeout) = (workshop.Trolley.Panel, 0));
        return game.Add<CarPuzzleGameController>(g =>
        {
            g.carsData = new();
            (g.itemsPanel, g.panelBackAnim, g.panelItemsAnim) = (workshop.Trolley.Panel, workshop.Trolley.Back, workshop.Trolley.Items);
            (g.itemParent, g.dragAnchor) = (workshop.Trolley.Items.Object, new("DragAnchor", board) { LocalPosition = new(0, 0, -0.5f) });
            (g.liftAnim, g.carParent) = (workshop.Lift.Moves, workshop.Lift.CarPlace);
            g.carScaleCurve = Curve.Straight((0, 0.88f), (0.47f, 1.2f), (1, 1.35f));
            (g.showItemEffect, g.source) = (Bursts.Puff, board.Add<Speaker>());
            (g.showItemsClip, g.startDragClip, g.stopDragClip) = (Media.Find<Sound>(Sounds.Show), Media.Find<Sound>(Sounds.Press), Media.Find<Sound>(Sounds.Release));
            g.finalClipIds = [new(Voices.RescuoPuzzle_ready, Voices.RescuoPuzzle_roof), new(Voices.RescuoPuzzle_beauty, Voices.RescuoPuzzle_puddles), new(Voices.RescuoPuzzle_drives, Voices.RescuoPuzzle_bye)];
            // Small fingers press long and let go early.
            (g.clickTimeBorder, g.assemblyDistance) = (5, 1.6f * board.LocalScale.X);
        });
    }

    protected override void Write(CommandGraph table, Role vavo) => table
        .On(StartGame, () => [vavo.Say(Voices.RescuoPuzzle_task, GestureTypeEnum.Hello)]).When(_ => true, StartGame)
        .On(RightReaction, () => [vavo.Say(Voices.RescuoPuzzle_right, GestureTypeEnum.JoyJumpWithClap)]).Needs(RightReaction)
        .On(Complete, () =>
        [
            Act.Call(workshop.Weather.ClearUp),
            new AtOnce(
                new InTurn(vavo.SayFrom(CarPuzzleGameController.FirstFinalClip, GestureTypeEnum.JoyJumpWithClap), vavo.SayFrom(CarPuzzleGameController.SecondFinalClip, GestureTypeEnum.WavingHand)),
                Act.Wait(CarPuzzleGameController.Farewell))
        ]);
}
