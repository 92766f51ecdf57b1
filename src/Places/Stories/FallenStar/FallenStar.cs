using Game.Characters.Faces;

namespace Places.Stories.FallenStar;

/// <summary>At night something glows under Red's bed, but only when the lamp is off. It is a little star, and as afraid as he is.</summary>
public sealed class FallenStar : StoryScene
{
    PaperLamp lamp = null!;
    LittleStar star = null!;
    MushroomLamp mushroom = null!;
    Stardust dust = null!;
    SceneObject bed = null!, sock = null!, redsPlace = null!, atBed = null!, onBed = null!, onNose = null!, atWindow = null!;
    SceneObject[] steps = [];

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Stories/FallenStar"];

    protected override void PutSet()
    {
        var light = RedsRoom.PutLight(this);
        light.Object.Add<SceneLightService>(l => l.lightOnStart = false);
        RedsRoom.Put(Put("Room"));
        (bed = Put("Bed")).Position = Spot(0.24f) with { Z = 0.9f };
        RedsRoom.Bed(bed);
        // He lies with his head to the right.
        bed.Angles = new(0, 180, 0);
        (sock = Put("Sock")).Position = bed.Position + new Vector3(-0.1f, 0.02f, -0.4f);
        RedsRoom.Sock(sock);
        (lamp = Put("Lamp").Add<PaperLamp>()).Object.Position = Eye.FromView(new(0.44f, 0.87f, Depth + 0.5f));
        (mushroom = Put("Mushroom lamp").Add<MushroomLamp>()).Object.Position = Spot(0.6f) + new Vector3(0, -0.03f, -0.75f);

        PutFriend(CharacterNamesEnum.Red, 0.48f);
        PutFriend(CharacterNamesEnum.Vavo, 0.76f).Add<SoundSleeper>();
        // From where the child looks, it is behind the sock.
        var under = sock.Position + Calc.Normal(sock.Position - Eye.Object.Position) * 0.2f + new Vector3(0.1f, 0.13f, 0);
        (star = Put("Little star").Add<LittleStar>()).Object.Position = under;
        star.Hide();
        dust = Put("Stardust").Add<Stardust>(d => (d.Friend, d.Eye) = (Friends[0], Eye));
        steps = [At("Peeks out", under + new Vector3(0.2f, 0.05f, -0.3f)), At("Comes out", under + new Vector3(0.3f, 0.05f, -0.9f)), At("Beside him", Spot(0.36f) + new Vector3(0, 0.62f, -0.1f))];
        (redsPlace, atBed, onBed) = (At("Red's place", Friends[0].Position), At("At the bed", Spot(0.4f) with { Z = 0.1f }), At("On the bed", bed.Position + new Vector3(0.2f, RedsRoom.BedHigh, 0)));
        (onNose, atWindow) = (At("Vavo's nose", Spot(0.885f) + new Vector3(0, 0.5f, -0.3f)), At("Window", new(0.62f, 1.62f, 2.85f)));
        redsPlace.Angles = onBed.Angles = new(0, 180, 0);
    }

    SceneObject At(string name, Vector3 place)
    {
        var mark = Put(name);
        mark.Position = place;
        return mark;
    }

    protected override void Tell()
    {
        Act("Something glows", () =>
        [
            Pause(1.5f), Red.Say(Voices.FallenStar_psst, GestureTypeEnum.HandNearMouthR), Red.Turn(bed), Near(Red, bed), Pause(0.5f), Red.TurnToChild(),
            Red.Feel(EmotionTypeEnum.Shock), Red.Say(Voices.FallenStar_glows, GestureTypeEnum.Fear), Red.Say(Voices.FallenStar_knees), Far()
        ]);
        Ask("Lamp on", lamp.Object, InteractType.Tap,
            wish: () => [Then(() => lamp.Awaited = true), Red.Say(Voices.FallenStar_on, GestureTypeEnum.CallForAction)],
            each: () => [Then(() => lamp.Switch(true))], otherwise: () => [Red.Say(Voices.FallenStar_self), Then(() => lamp.Switch(true))]);
        Act("Only a sock", () =>
        [
            Red.Walk(atBed), Red.Turn(bed), Near(Red, bed), Red.Gesture(GestureTypeEnum.LookingAround), Red.TurnToChild(), Then(() => sock.Get<Springy>()!.Poke()), Red.Say(Voices.FallenStar_sock, GestureTypeEnum.DontKnow), Far(),
            Vavo.Say(Voices.FallenStar_pancakes), Red.Walk(redsPlace), Red.TurnToChild()
        ]);
        Ask("Lamp off", lamp.Object, InteractType.Tap,
            wish: () => [Then(() => lamp.Awaited = true), Red.Say(Voices.FallenStar_off)],
            each: () => [Then(() => lamp.Switch(false))], otherwise: () => [Red.Gesture(GestureTypeEnum.SnapFingersRight), Then(() => lamp.Switch(false))]);

        Act("The sock glows again", () =>
        [
            Pause(0.8f), Red.Hop(), Red.Say(Voices.FallenStar_again, GestureTypeEnum.Fear), Near(Red, star.Object), Then(() => star.FlyTo(steps[0], 0.7f, 0.05f)), Then(star.Grow), Pause(1), Red.Say(Voices.FallenStar_star, GestureTypeEnum.ShowSmall),
            Red.Say(Voices.FallenStar_trembles)
        ]);
        Ask("Stroke it", star.Object, InteractType.Tap, times: 3,
            wish: () => [Red.Say(Voices.FallenStar_stroke, GestureTypeEnum.CallForAction)],
            each: () => [OneAfterTheOther(Comes(1, Red.Say(Voices.FallenStar_comes)), Comes(1, Red.Say(Voices.FallenStar_sings)), Comes(2, Red.Say(Voices.FallenStar_hello, GestureTypeEnum.Hello)))],
            otherwise: () => [Red.Say(Voices.FallenStar_lala, GestureTypeEnum.DanceRotate), Comes(2, Pause(0.5f))]);
        Act("Fallen out of the sky", () =>
        [
            Then(() => star.Fear = 0), Red.Say(Voices.FallenStar_fell), Red.Say(Voices.FallenStar_pillow, GestureTypeEnum.DontKnow), Far(), Red.Point(atWindow), Red.Say(Voices.FallenStar_mum)
        ]);
        Ask("Send it home", star.Object, InteractType.Swipe, times: 2,
            wish: () => [Red.TurnToChild(), Red.Say(Voices.FallenStar_flick, GestureTypeEnum.CallForAction)],
            each: () => [OneAfterTheOther(OnVavosNose(), Home())], otherwise: () => [Red.Say(Voices.FallenStar_blow, GestureTypeEnum.AirKiss), Home()]);

        Act("It winks", () =>
        [
            Red.Say(Voices.FallenStar_home, GestureTypeEnum.WavingHand), Then(star.Sing), Then(dust.Begin), Red.TurnToChild(), Red.Say(Voices.FallenStar_brave), Red.Gesture(GestureTypeEnum.Yawn), ToBed()
        ]);
        Ask("The last lamp", mushroom.Object, InteractType.Tap,
            wish: () => [ToBed(), Red.Say(Voices.FallenStar_mushroom)], each: () => [Then(mushroom.Sleep)], otherwise: () => [Red.Say(Voices.FallenStar_itself), Then(mushroom.Sleep)]);
        Act("Good night", () => [ToBed(), Red.Say(Voices.FallenStar_night), Then(dust.End), Red.FallAsleep(), Pause(2.5f), Vavo.Say(Voices.FallenStar_last), Then(star.Sing), Pause(4)]);
    }

    /// <summary>It dares to come a little nearer.</summary>
    GraphNode Comes(int step, GraphNode then) => new InTurn(
        Then(() => star.Fear = 1 - (step + 1) / 3f), Then(() => star.FlyTo(steps[step], 0.9f, 0.12f)), Engine.Graphs.Act.WaitUntil(() => !star.Flies), then);

    /// <summary>The child may have taken him out of it.</summary>
    GraphNode ToBed() => new InTurn(Unless(() => Vector3.Distance(FriendOf(Red).Position, onBed.Position) < 0.2f, Red.Jump(onBed)), Red.TurnToChild());

    GraphNode OnVavosNose() => new InTurn(
        Then(() => star.FlyTo(onNose, 0.9f)), Engine.Graphs.Act.WaitUntil(() => !star.Flies), Vavo.Say(Voices.FallenStar_warm), Red.Say(Voices.FallenStar_nose, GestureTypeEnum.GigleTwoHands),
        Then(() => star.FlyTo(steps[2], 0.9f)), Engine.Graphs.Act.WaitUntil(() => !star.Flies));

    GraphNode Home() => new InTurn(
        Then(() => star.FlyTo(atWindow, 1.8f, 0.35f)), Then(() => star.Object.ScaleTo(0.55f, 1.8f)), Engine.Graphs.Act.WaitUntil(() => !star.Flies), Then(star.Sing));
}
