/*
 * Tells a short story in which the child coaxes Zimble out of hiding and plays ball with him.
 * PutSet builds the stage and keeps three objects in fields: the ball and the two marks he walks
 * between. Tell lists the steps in story order, where Act plays by itself and Ask wants a tap or a
 * drag. An Ask has a wish, an answer to each input, and an otherwise branch that carries the story
 * on without the child. Later steps rely on where earlier ones left Zimble and the ball.
 */
using Game.Characters.Faces;
using Game.Characters.Playground;
using Game.Graph.Sets;
using Game.Graph.Tasks;
using Game.Input.Dragging;

namespace Game.Stories.FirstMeeting;

/// <summary>Zimble is shy. Three gentle taps, and he dares to come out and shows his ball.</summary>
public sealed class FirstMeeting : StoryScene
{
    static readonly SkyLook Morning = new(Color.Of("#8FC7F2"), Color.Of("#FFE3C4"), Color.Of("#FFF6E3")) { Sun = Color.Of("#FFFBE0"), SunSize = 2, SunPlace = new(-11, 4) };

    SceneObject ball = null!, middle = null!, behindTheHill = null!;

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Stories/FirstMeeting", "Pictures/Nature", "Characters/Playground"];

    protected override void PutSet()
    {
        Put("Sky").Add<Sky>(s => s.Look = Morning);
        Put("Sun").Add<Light>(l => (l.Color, l.Object.Angles) = (new(1.12f, 0.98f, 0.84f), new(24, 52, 0)));
        Put("Room").Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.78f, 0.74f, 0.9f)));
        Garden.Land(Put("Meadow"));
        var flowers = Board("Flowers", 4.6f);
        foreach (var (picture, x, y) in new[] { (Pictures.FlowerPink, -7.9f, -4.2f), (Pictures.FlowerWhite, -6.2f, -4.6f), (Pictures.FlowerBlue, 6.4f, -4.4f), (Pictures.FlowerPink, 8.2f, -4.1f) })
            flowers.AddTouchPicture(picture, x, y, 1.5f).Object.Add<Springy>(s => s.Sound = Media.Find<Sound>(Sounds.Sparkle));
        Peekaboo.Put(Put("Edges of the picture"));

        (middle, behindTheHill) = (Put("Middle"), Put("Behind the hill"));
        (middle.Position, middle.Angles, behindTheHill.Position) = (Spot(0.42f), new(0, 180, 0), Spot(-0.25f));
        // He starts at the same -0.25 as the mark behindTheHill, where he later stands up before
        // he runs out.
        PutFriend(CharacterNamesEnum.Zimble, -0.25f);

        ball = Put("Ball");
        Playthings.Ball(ball);
        ball.Position = Spot(0.55f) + new Vector3(0, 0.13f, 0);
        ball.Add<InteractableObject>();
        ball.Add<DraggableBallController>(b => (b.audioSource, b.IsActive, b.GrabSound, b.ReleaseSound) = (ball.Get<Speaker>(), true, Media.Find<Sound>(Sounds.Pop_2), Media.Find<Sound>(Sounds.Throw)));
        // The ball is complete but hidden, until the step "The ball" switches it on.
        ball.Active = false;
    }

    protected override void Tell()
    {
        Act("Somebody peeks in", () => [Pause(1.5f), Zimble.Peek(), Zimble.Say(Voices.FirstMeeting_psst), Zimble.Say(Voices.FirstMeeting_shy)]);
        // Three taps, and each gets the next answer in turn: first he squeaks, hides and peeks out
        // again, then he laughs, and the third time he only speaks. InTurn binds several actions
        // into one answer.
        Ask("Coax him out", Zimble, InteractType.Tap, times: 3,
            wish: () => [Zimble.Say(Voices.FirstMeeting_gently)],
            each: () => [OneAfterTheOther(
                new InTurn(Zimble.Say(Voices.FirstMeeting_eek), Zimble.Hide(), Pause(0.8f), Zimble.Peek()),
                new InTurn(Zimble.Laugh(), Zimble.Say(Voices.FirstMeeting_tickles)),
                Zimble.Say(Voices.FirstMeeting_kind))],
            otherwise: () => [Zimble.Say(Voices.FirstMeeting_brave)]);
        // He hides before he is stood at the mark, and the camera comes near before he runs to the
        // middle.
        Act("He dares to come", () =>
        [
            Zimble.Hide(), Zimble.Stand(behindTheHill), Near(Zimble), Zimble.Run(middle), Zimble.TurnToChild(), Zimble.Say(Voices.FirstMeeting_hello, GestureTypeEnum.Hello),
            Zimble.Say(Voices.FirstMeeting_name), Pause(2), Zimble.SayChildsName(), Zimble.Say(Voices.FirstMeeting_beautiful, GestureTypeEnum.JoyJump)
        ]);
        // The ball has to be active before he can take it. After the kick its speed is set here by
        // hand, 3.2 sideways and 2.6 up, so the flight does not depend on the animation. The pause
        // lets it fly before he is shocked.
        Act("The ball", () =>
        [
            Then(() => ball.Active = true), Zimble.Take(ball), Zimble.Say(Voices.FirstMeeting_look), Zimble.PutDown(), Zimble.Say(Voices.FirstMeeting_kick), Far(), Zimble.Kick(),
            Then(() => ball.Get<Body>()!.Velocity = new(3.2f, 2.6f, 0)), Pause(1.2f), Zimble.Feel(EmotionTypeEnum.Shock), Zimble.Say(Voices.FirstMeeting_tooFar)
        ]);
        // The drag has no goal, as to is null, so any throw will do and he catches the ball
        // wherever it flies. Otherwise he fetches it himself and runs back to the middle.
        Ask("Throw it back", ball, InteractType.Drag, to: null,
            wish: () => [Zimble.Say(Voices.FirstMeeting_throw)],
            each: () => [Zimble.Does(new CharacterTaskCatchFlyingItem(ball, flySpeed: 3)), Zimble.Say(Voices.FirstMeeting_caught)],
            otherwise: () => [Zimble.Say(Voices.FirstMeeting_runs), Zimble.Take(ball), Zimble.Run(middle)]);
        // He puts the ball down before he waves. The high five comes with or without a tap, so the
        // ending is the same either way.
        Ask("Give me five", Zimble, InteractType.Tap,
            wish: () => [Near(Zimble), Zimble.PutDown(), Zimble.TurnToChild(), Zimble.Say(Voices.FirstMeeting_five, GestureTypeEnum.WavingHand)],
            each: () => [Zimble.Gesture(GestureTypeEnum.HighFive)],
            otherwise: () => [Zimble.Gesture(GestureTypeEnum.HighFive)]);
        // The last step ends with Leave, so nothing that needs him can follow it.
        Act("Friends", () => [Zimble.Say(Voices.FirstMeeting_friends, GestureTypeEnum.JoyJumpWithClap), Zimble.Say(Voices.FirstMeeting_come), Zimble.Leave()]);
    }
}
