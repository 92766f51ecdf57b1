/*
 * Plays a cartoon in which a friend hanging on balloons is brought down onto a car. Build does it
 * all at once: it sets up scenery and actors, then enters each move, sound and word with the time
 * at which it is to happen, so times and not lines make the order on screen. Red, the knot and the
 * balloons hang under one object, flight, whose moves carry them together. Song and balloons share
 * their numbers: the tune pops 0 to 6, and the one balloon more, number 7, is kept for the end.
 */
using Game.Characters.Faces;
using Game.Video;

namespace Places.Games.Vehicles.RescuoCartoonGame;

/// <summary>Red hangs in the sky on too many balloons. Pop by pop, to a tune, he comes down.</summary>
public sealed class BalloonNoon : CarCartoon
{
    /// <summary>Red flies over the place where the car will stop, and lands on its deck.</summary>
    const float Road = -3.9f, Deck = Road + 3.95f, Stop = 1.2f, Over = Stop - 1, Roof = Stop + 2, Aloft = 2.5f;

    /// <summary>A tune that every child knows.</summary>
    static readonly string[] Song = [Sounds.Star_1, Sounds.Star_1, Sounds.Star_4, Sounds.Star_4, Sounds.Star_5, Sounds.Star_5, Sounds.Star_4];

    protected override void Build()
    {
        Accompany(Sounds.Music_GameCalm_2);
        new SceneObject("Sky", Object).Add<Sky>(sky => sky.Look = SkyLook.Day with { SunSize = 0 });
        ShowSoft(Pictures.Sun, -8.4f, 4.6f, -100, Sounds.Sparkle).TurnBy(new(0, 0, -360), 60).Ease(Ease.Linear).Loop();
        // A smaller cloud takes longer for the same way: 12 / 0.8 = 15 against 12 for the big one.
        foreach (var (picture, x, y, size) in new[] { (Pictures.CloudBig, -2.5f, 5.2f, 1f), (Pictures.CloudLong, 8.6f, 4.6f, 0.9f), (Pictures.CloudSmall, -5.6f, 3, 0.8f) })
            ShowSoft(picture, x, y, -95, Sounds.Whoosh_1, size).MoveBy(new(1.2f, 0, 0), 12 / size).Ease(Ease.SineBoth).Loop(back: true);
        // The camera goes far back here, so the hills are wider than usual.
        Show(Pictures.HillsFar, 0, 1.2f, -90, 1.25f);
        ShowSoft(Pictures.Windmill, 7, -0.9f, -88, Sounds.Knock_1);
        Show(Pictures.WindmillSails, 7, 0.85f, -87).TurnBy(new(0, 0, 360), 9).Ease(Ease.Linear).Loop();
        Show(Pictures.HillsMid, 0, 0.2f, -80, 1.25f);
        Show(Pictures.Lawn, 0, -0.9f, -50, 1.25f);
        ShowSoft(Pictures.Tree, -9.6f, -2.4f, -20, Sounds.Boing_2, 1.3f);
        ShowSoft(Pictures.Bush, 10, -3.2f, -20, Sounds.Boing_1, 1.2f);
        foreach (var (x, y, color) in new[] { (-7.3f, -2.2f, 0), (-4.9f, -2, 3), (4.9f, -2, 4), (8.9f, -2.3f, 2), (-8.9f, -4.9f, 5), (7.9f, -4.9f, 0) })
            new SceneObject("Meadow balloon", Object) { LocalPosition = new(x, y, y < -4 ? -7 : 1) }.Add<MeadowBalloon>(b => (b.Kind, b.Order) = (color, y < -4 ? 70 : -15));

        var flight = Thing("Flight", Over, -3.4f);
        var red = Friend(CharacterNamesEnum.Red, 0, 0, 50, under: flight);
        var knot = new SceneObject("Knot", flight) { LocalPosition = new(0, 2.3f, 0) };
        var balloons = Enumerable.Range(0, Song.Length + 1).Select(i => Bunch(flight, knot, i)).ToList();
        var scraps = Pieces(0, 0, 68, Pictures.Confetti, "#FFFFFF", (0.15f, 0.3f), 0.2f);
        var dust = Pieces(Stop, Road + 0.2f, 34, Pictures.Puff, "#FFFFFFD0 #F2FFE0D0", (0.5f, 1.1f), 2.6f);

        // Up he goes.
        Pose(0, red, "Drag");
        Look(0, Over, 0.5f, High, 0);
        Move(0, flight, Over, Aloft, 4);
        Feel(0.4f, red, EmotionTypeEnum.Shock, 4);
        Say(0.8f, red, Voices.Cartoon_sky_help);
        Look(1.4f, 0.6f, 1.7f, High + 3, 2.4f);

        // With a duration of 0 this is a leap to the start, far out on the left. The car then
        // arrives at 3.6 + 2.7 = 6.3, just before its driver speaks.
        Drive(0, -17, Road, 0);
        Drive(3.6f, Stop, Road, 2.7f, Ease.SineOut);
        for (var i = 0; i < 6; i++) Hear(3.7f + i * 0.4f, i % 2 == 0 ? Sounds.Horn_1 : Sounds.Horn_2, 0.5f);
        Say(6.5f, Hero.Driver, Voices.Cartoon_sky_ladder);

        // The ladder comes out of the car, with somebody on it.
        const float rung = 1.8f, foot = Road + 1.75f;
        var ladder = Enumerable.Range(0, 3).Select(i => Show(Pictures.LadderPart, Stop - 3, foot, 14 - i, 0.76f - i * 0.06f)).ToList();
        var bird = ShowSoft(Pictures.Woodpecker, Stop - 3, foot + 2.3f, 66, Sounds.Squeak_1);
        Size(0, bird, 0, 0, 0);
        Size(8.2f, bird, -0.8f, 0.8f, 0.4f, Ease.BackOut);
        foreach (var part in ladder) Appear(8.2f, part);
        for (var i = 0; i < 3; i++)
        {
            var at = 8.3f + i * 0.6f;
            // Each round lifts the parts that are not yet in place: part 0 stops after one rung,
            // part 1 after two and part 2 after three, 5.4 above the foot. The bird rises with the
            // uppermost.
            for (var part = i; part < 3; part++) Move(at, ladder[part], Stop - 3, foot + (i + 1) * rung, 0.5f, Ease.BackOut);
            Move(at, bird, Stop - 3, foot + 2.3f + (i + 1) * rung, 0.5f, Ease.BackOut);
            Hear(at, Sounds.Knock_2, 0.8f);
        }

        // He jumps from balloon to balloon, and every one has its note.
        const float beat = 0.62f, tune = 11;
        Do(10, Tune.TurnOff);
        var height = Aloft;
        for (var i = 0; i < Song.Length; i++)
        {
            var (at, place) = (tune + i * beat, balloons[i].LocalPosition);
            // The jump takes the whole beat but 0.08 and ends exactly on the note. It aims at the
            // balloon as it hangs before this pop, so height may change only afterwards.
            Throw(at - beat + 0.08f, bird, Over + place.X, height + place.Y + 0.45f, 1, beat - 0.08f);
            Pop(at, i, Song[i]);
            // Six pops lower him by 0.32 each, from 2.5 to 0.58, and the seventh sets him down on
            // the deck at 0.05.
            height = i == Song.Length - 1 ? Deck : height - 0.32f;
            // He sinks 0.25 too far and springs back. Together that takes 0.45, so it is over
            // before the next note, 0.62 later.
            Move(at, flight, Over, height - 0.25f, 0.25f, Ease.QuadOut);
            Move(at + 0.25f, flight, Over, height, 0.2f);
        }
        Hear(15.1f, Sounds.Land);
        Pose(15.1f, red, "Idle");
        Throw(14.8f, bird, Roof, Deck + 1.35f, 1, 0.8f);
        for (var part = 0; part < 3; part++) Move(15.2f, ladder[part], Stop - 3, foot, 0.9f);
        Hear(15.2f, Sounds.Whoosh_1, 0.6f);
        foreach (var part in ladder) Vanish(16.1f, part);
        Do(16, Tune.TurnOn);

        // One balloon is left, and Red gives it away.
        var last = balloons[^1];
        Say(15.7f, red, Voices.Cartoon_sky_gift);
        Gesture(15.8f, red, GestureTypeEnum.JoyJumpWithClap);
        // The place is counted from the flight, which stands at Over, so the balloon comes to x =
        // 1.8, above the car.
        Move(18.2f, last, Stop - Over + 0.6f, 3.4f, 0.6f, Ease.BackOut);
        // The rope's lower end changes from the knot to a spot on the car, so from here on the
        // balloon seems to hold the car and not Red.
        Do(18.2f, () => last.GetBelow<Rope>()!.To = Hero.Spot(0.8f, 1.9f));
        Hear(18.3f, Sounds.Boing_2, 0.7f);

        // It is a strong balloon.
        const float up = 2.6f, rises = 19.1f, falls = 24.5f;
        var shadow = Hero.Object.Find("Shadow")!;
        Drive(rises, Stop, Road + up, 4.2f);
        // The shadow hangs under the car and would rise with it, so it goes down by the same way.
        // Dividing by the car's size turns that way into the car's own measure.
        Move(rises, shadow, 0, shadow.LocalPosition.Y - up / HeroCar.Size, 4.2f);
        Size(rises, shadow, 0.6f, 0.6f, 4.2f);
        // Red and the bird don't hang under the car, so they need the same rise over the same 4.2
        // to stay on it.
        Move(rises, flight, Over, Deck + up, 4.2f);
        Move(rises, bird, Roof, Deck + 1.35f + up, 4.2f);
        Turn(rises + 0.6f, Hero.Object, 4, 1.6f);
        Turn(rises + 2.2f, Hero.Object, -3, 2);
        Hear(rises, Sounds.Show, 0.7f);
        Feel(19.5f, Hero.Driver, EmotionTypeEnum.Surprise, 4);
        Say(19.8f, Hero.Driver, Voices.Cartoon_sky_fly);
        Look(19.4f, 0.6f, 1.9f, 13.6f, 3.4f);

        // The woodpecker can't help it.
        Do(falls - 1, Tune.TurnOff);
        Watch(falls - 1, red, last);
        Throw(falls - 0.8f, bird, Stop + 0.6f, Deck + up + 3.9f, 0.8f, 0.6f);
        Pop(falls, Song.Length, Sounds.Star_8);
        // The car hangs in the air for 0.35 after the pop and falls for 0.4, which is why thud,
        // honk and dust wait for falls + 0.75. Red starts 0.3 later and lands at falls + 1.05.
        Drive(falls + 0.35f, Stop, Road, 0.4f, Ease.QuadIn);
        Turn(falls + 0.35f, Hero.Object, 0, 0.4f);
        Move(falls + 0.35f, shadow, 0, shadow.LocalPosition.Y, 0.4f, Ease.QuadIn);
        Size(falls + 0.35f, shadow, 1, 1, 0.4f);
        Pose(falls + 0.3f, red, "Fall");
        Move(falls + 0.65f, flight, Over, Deck, 0.4f, Ease.QuadIn);
        Pose(falls + 1, red, "Idle");
        Throw(falls + 0.6f, bird, Roof, Deck + 1.35f, 0.6f, 1);
        Hear(falls + 0.75f, Sounds.Thud_1);
        Hear(falls + 1.05f, Sounds.Boing_1);
        Do(falls + 0.75f, () =>
        {
            Hero.Car.Honk();
            Hero.Car.Bounce(-9);
            dust.Emit(26);
        });
        Look(falls + 0.3f, 0.6f, 0.4f, 11.6f, 0.7f);
        Gesture(falls + 1.3f, red, GestureTypeEnum.GigleTwoHands);
        End(27.4f);

        void Pop(float at, int number, string note)
        {
            var balloon = balloons[number];
            // One emitter serves all the pops, so its colour and place are set only at the moment
            // of each. It keeps its own depth.
            Do(at, () =>
            {
                (scraps.Colors, scraps.Object.Position) = ([Recipes.Party[number % 6], Color.White], balloon.Position with { Z = scraps.Object.Position.Z });
                scraps.Emit(20);
            });
            Vanish(at, balloon);
            Hear(at, Sounds.Pop_1, 0.6f);
            Hear(at, note);
        }
    }

    SceneObject Bunch(SceneObject under, SceneObject knot, int number)
    {
        // The last one is in the middle.
        var angle = number == Song.Length ? 0 : (number - 3) * 0.36f;
        // Numbers 0 to 6 fan out from -1.08 to 1.08 radians about the top, by turns near and far.
        // Number 3 and the last share the angle 0, but their distances of 2.2 and 1.5 keep them
        // apart.
        var far = number == Song.Length ? 1.5f : number % 2 == 0 ? 1.5f : 2.2f;
        var balloon = ShowSoft(MeadowBalloon.Colors[number % 6], MathF.Sin(angle) * far * 1.25f, 2.3f + MathF.Cos(angle) * far, 52 + number, Sounds.Squeak_2, 1, under);
        balloon.Add<Breathing>(b => (b.Rock, b.Float, b.Depth, b.Seconds) = (5, 0.06f, 0, 2));
        var rope = Rope(balloon, knot, 0, 51, "#FFFFFF", 0.04f);
        // Under the balloon the rope goes along with it, and GetBelow finds it there when the last
        // balloon is tied to the car.
        rope.MoveUnder(balloon);
        return balloon;
    }
}
