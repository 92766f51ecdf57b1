using Game.Ui;
using Places;
using Places.House.Bathroom;

namespace Game.Tests.House;

public sealed class BathroomTests : GameTest
{
    const int Muddy = 3;

    public BathroomTests()
    {
        SceneList.Fill();
        // As after a restart: the settings know of the mud, the service hasn't heard of it yet.
        UserSettings.Instance.DirtStage.Value = Muddy;
        Scenes.Open("HouseBathroom");
        Until(() => Scenes.Opened.Any(scene => scene.Name == "HouseBathroom"), 20);
        Steps(60);
    }

    static BathroomGameController Visit => Scenes.All<BathroomGameController>().Single();
    static CleaningGameController Wash => Visit.CleaningGameController;
    static int Stage => UserSettings.Instance.DirtStage.Value;
    static int Foam => Visit.Soap.soapClusters.Sum(cluster => cluster.Object.Children.Count(piece => piece.Active));

    [Fact]
    public void He_is_washed_clean_and_the_second_wash_begins_like_the_first()
    {
        var back = BackButton.Create();
        float[] lowest = [0, 0];
        for (var i = 0; i < 2; i++)
        {
            Tap(Visit.Bath.Object);
            Until(() => Visit.Soap.isActive, 30);
            Assert.Equal(0, Foam);
            Until(() => Visit.Soap.waterCircles.Children.Any(), 6);
            Assert.All(Visit.Shower.InnerParticles, part => Assert.True(part.Active));
            Use(Visit.Soap, Visit.Soap.points);
            Assert.True(Foam > 20);
            lowest[i] = Visit.Soap.soapClusters[0].Object.Children.Min(piece => piece.Position.Y);
            Until(() => Visit.Shower.isActive, 40);
            Use(Visit.Shower, [.. Visit.Shower.Colliders.Select(zone => zone.ShowerDetectorPoint)]);
            Until(() => Visit.Towel.isActive, 40);
            Assert.InRange(Visit.CharacterMaterialController.WetLevel, 0.9f, 1);
            Use(Visit.Towel, Visit.Towel.points);
            Until(() => Visit.currentState is not BathroomGameState.Washing, 30);
            Assert.Equal((0, 0f), (Stage, Visit.CharacterMaterialController.WetLevel));
            // After the second one he leaves by himself.
            if (i > 0) break;
            Until(() => Visit.currentState == BathroomGameState.StandClean, 30);
            back.BackBtnClicked();
            Assert.Equal(BackBtnState.Activated, back.currentState);
        }
        Assert.Equal(lowest[0], lowest[1], 0.005f);
        var record = Visit.OutputParameters;
        Assert.Equal((2, 1f, 1f, 1f), (record.showerGamePlays, record.soapProgress, record.showerProgress, record.towelProgress));
    }

    [Fact]
    public void To_who_only_taps_the_soap_the_hand_shows_how_to_wash()
    {
        Tap(Visit.Bath.Object);
        Until(() => Visit.Soap.isActive, 30);
        for (var i = 0; i < 60 * 20 && Hint.Way.Count == 0; i++)
        {
            if (i % 120 == 0) Tap(Visit.Soap.Object);
            World.Step();
        }
        Assert.True(Hint.Way.Count > 1);
        // It goes when something is dragged, and comes again for a child who has dragged the wrong thing.
        Hands.Script.Drag(Spot.Of(1500, 300), Spot.Of(1700, 300));
        Until(() => Hint.Way.Count == 0, 2);
        Until(() => Hint.Way.Count > 1, 20);
    }

    [Fact]
    public void Who_has_been_offered_everything_is_shown_the_way_home()
    {
        UserSettings.Instance.DirtStage.Value = 0;
        Until(() => Visit.currentState == BathroomGameState.StandClean, 90);
        Until(() => Hint.Way.Count > 0, 10);
        var hand = Hint.Way.Single().Pixel;
        Assert.True(hand.X < 200 && hand.Y > Screen.Height - 200);
    }

    [Theory]
    [InlineData(CleaningGameState.Soaping, Muddy)]
    [InlineData(CleaningGameState.Washing, Muddy)]
    [InlineData(CleaningGameState.Toweling, 0)]
    public void Who_breaks_off_is_as_muddy_as_before_unless_he_is_out_of_the_tub(CleaningGameState when, int stage)
    {
        Tap(Visit.Bath.Object);
        for (var state = CleaningGameState.Soaping; state < when; state++)
        {
            Until(() => Wash.currentState == state, 5);
            Wash.OnCommandFinish($"{state}");
        }
        Steps(60 * 2);
        Wash.BackButtonClicked();
        Assert.Equal(stage, Stage);
        Until(() => Visit.currentState is BathroomGameState.StandDirty or BathroomGameState.StandClean, 30);
        var body = Visit.Character;
        Assert.Equal(BaseCharacterAnimationState.Idle, body.BaseAnimationState);
        Assert.InRange(Vector3.Distance(body.Object.Position, Visit.CharacterStartPosition.Position), 0, 0.1f);
        Assert.False(Visit.Soap.isActive || Visit.Shower.isActive || Visit.Towel.isActive);
    }

    [Fact]
    public void Who_was_fetched_out_of_the_tub_finds_everything_in_order_when_he_comes_back()
    {
        Tap(Visit.Bath.Object);
        Until(() => Visit.Soap.isActive, 30);
        var room = Visit.multiSceneAgent;
        room.Object.Active = false;
        Steps(60);
        Assert.Equal(Muddy, Stage);
        room.Object.Active = true;
        room.OnActivate(null);
        Steps(60);
        Assert.InRange(Vector3.Distance(Visit.Character.Object.Position, Visit.CharacterStartPosition.Position), 0, 0.1f);
        Assert.False(Visit.Soap.isActive);
        Assert.True(Visit.DuckGameInitializer.Object.ActiveInTree);
        Tap(Visit.Bath.Object);
        Until(() => Visit.Soap.isActive, 30);
    }

    [Fact]
    public void A_wash_ends_the_duck_game_and_the_bubbles_that_are_still_running()
    {
        UserSettings.Instance.DirtStage.Value = 0;
        Visit.OnDuckInteract(InputType.MouseDown, Visit.DuckGameInitializer);
        Visit.OnBubblesBottleInteract(InputType.StartDrag, Visit.BubblesGameInitializer);
        Assert.True(Visit.BubblesGameController.playingBubbles);
        Visit.StopBubblesGame();
        Until(() => Visit.currentState is BathroomGameState.Ending2 or BathroomGameState.StandClean, 10);
        Assert.True(Visit.DuckGame.Object.Active);

        Visit.OnBathInteract(InputType.MouseDownOnTarget, Visit.Bath);
        Assert.False(Visit.DuckGame.Object.Active || Visit.BubblesGameController.playingBubbles);
        Steps(60 * 45);
        Assert.Equal(BathroomGameState.Washing, Visit.currentState);
    }

    [Fact]
    public void A_duck_game_that_was_left_is_over_when_he_comes_back()
    {
        UserSettings.Instance.DirtStage.Value = 0;
        Visit.OnDuckInteract(InputType.MouseDown, Visit.DuckGameInitializer);
        Steps(60);
        var room = Visit.multiSceneAgent;
        room.Object.Active = false;
        Steps(60);
        room.Object.Active = true;
        room.OnActivate(null);
        Assert.False(Visit.DuckGame.Object.Active);
        Assert.True(Visit.DuckGameInitializer.Object.ActiveInTree);
        Assert.Equal(BathroomGameState.PrepareShort, Visit.currentState);
    }

    /// <summary>The server may never answer that he is clean now.</summary>
    [Fact]
    public void Outside_the_bathroom_the_back_button_works_again()
    {
        var back = BackButton.Create();
        Visit.WashComplete(true);
        Visit.multiSceneAgent.Object.Active = false;
        back.BackBtnClicked();
        Assert.Equal(BackBtnState.Activated, back.currentState);
    }

    [Fact]
    public void The_duck_swims_wherever_the_water_is_tapped()
    {
        UserSettings.Instance.DirtStage.Value = 0;
        Visit.OnDuckInteract(InputType.MouseDown, Visit.DuckGameInitializer);
        Steps(60 * 3);
        foreach (var x in new[] { 0.5f, 0, -0.5f })
        {
            Hands.Script.Tap(OnScreen(Visit.DuckGame.Water.Object.Position + x * Vector3.UnitX));
            Until(() => Visit.DuckGame.isMoving, 1);
            Until(() => !Visit.DuckGame.isMoving, 10);
        }
    }

    [Fact]
    public void Foam_is_strewn_over_a_twentieth_of_the_skin()
    {
        var skin = Visit.Character.Object.GetBelow<SkinnedModel>()!;
        skin.Object.Add<SoapSpawner>(s => s.part = BathroomLook.FoamPiece).Spawn();
        Assert.InRange(skin.Object.Children.Count(piece => piece.Name == "Foam") / (float)skin.Mesh!.Positions.Length, 0.03f, 0.07f);
    }

    [Fact]
    public void Who_is_muddy_can_only_wash()
    {
        Visit.OnDuckInteract(InputType.MouseDown, Visit.DuckGameInitializer);
        Visit.OnBubblesBottleInteract(InputType.StartDrag, Visit.BubblesGameInitializer);
        Assert.Equal((0, 0), (Visit.OutputParameters.duckGamePlays, Visit.OutputParameters.bubbleGamePlays));
        Tap(Visit.Bath.Object);
        Assert.Equal(BathroomGameState.Washing, Visit.currentState);
    }

    /// <summary>Rubs over these places, as often as it takes.</summary>
    static void Use(CleaningTool tool, IReadOnlyList<SceneObject> places)
    {
        var grip = tool.Object.Get<BoxShape>()!.Center;
        for (var i = 0; i < 200 && tool.GetProgress() < 1; i++)
        {
            var hand = Hands.Script.Press(OnScreen(tool.Object.Position + grip)).Wait(0.05f);
            foreach (var place in places) hand.Move(OnScreen(place.Position), 0.5f).Wait(0.3f);
            hand.Release();
            Until(() => !HandScript.Busy || tool.GetProgress() >= 1, 30);
            Until(() => !HandScript.Busy, 30);
            Steps(60);
        }
        Assert.Equal(1, tool.GetProgress());
    }

    static Spot OnScreen(Vector3 place)
    {
        var at = Camera.Main!.ToScreen(place);
        return Spot.Of(at.X, at.Y);
    }

    static void Tap(SceneObject thing)
    {
        Hands.Script.Tap(OnScreen(thing.Position + thing.Get<BoxShape>()!.Center));
        Until(() => !HandScript.Busy, 2);
    }
}
