/*
 * Puts a rainy farm with a bathtub in the mud, then lays out how the child's car pulls at it until
 * it flies into the hay. Build needs Hero and Film to exist already, and it stores its cues
 * against seconds from the start of the film. Spoken lines wait for the one before them, but the
 * moves keep their times, so changing one time means matching the cues around it by hand. Things
 * put under the tub move and turn with it.
 */
using Game.Characters.Faces;
using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.RescuoCartoonGame;

/// <summary>Vavo's bathtub on wheels is stuck in the mud. The rope pulls too well.</summary>
public sealed class RainyMorning : CarCartoon
{
    const float Road = -3.7f, TubRoad = Road + 0.42f;

    protected override void Build()
    {
        Accompany(Sounds.Music_Scenario_1, Sounds.RainLoop);
        var farm = Show(Pictures.RainyFarm, 0, 0, -100);
        var rainbow = Show(Pictures.Rainbow, 2.2f, 1.2f, -98, 1.9f);
        SceneObject[] clouds = [Cloud(Pictures.CloudBig, -8, 4, 1.5f), Cloud(Pictures.CloudLong, -0.5f, 4.5f, 1.5f), Cloud(Pictures.CloudBig, 6.8f, 4.2f, 1.3f), Cloud(Pictures.CloudSmall, -4, 3.2f, 1.2f)];
        ShowSoft(Pictures.HayBack, 8.8f, Road - 0.1f, 10, Sounds.Rustle);

        var tub = Thing("Bathtub", -5.8f, TubRoad);
        Show(Pictures.BathtubBack, 0, 0, 30, under: tub);
        var vavo = Friend(CharacterNamesEnum.Vavo, 0.1f, 0.45f, 43, under: tub);
        var duck = ShowSoft(Pictures.BathDuck, -1.5f, 1.9f, 50, Sounds.Squeak_2, 1.15f, tub);
        ShowSoft(Pictures.BathtubFront, 0, 0, 56, Sounds.BellRing, under: tub);
        // The end of the rope; Zimble has it until he throws it.
        var noose = new SceneObject("Noose", tub) { LocalPosition = new(3.2f, 2.75f, 0) };
        ShowSoft(Pictures.MudPuddle, -5.8f, Road - 0.1f, 58, Sounds.Splash);
        ShowSoft(Pictures.HayFront, 8.8f, Road - 0.35f, 62, Sounds.Rustle);

        var mud = Pieces(-5.6f, Road + 0.3f, 64, Pictures.Ball, "#A97850 #8E6242 #C79A6C", (0.12f, 0.34f), 1.6f);
        var spray = Pieces(-2.2f, Road + 0.2f, 64, Pictures.Ball, "#A97850 #8E6242", (0.1f, 0.26f), 0.3f);
        var hay = Pieces(8, Road + 2, 66, Pictures.Streamer, "#FFE48A #F8C94F #E0A63C", (0.25f, 0.6f), 2.4f);
        // At 17 units per second a drop covers about 14.5 units in its 0.85 seconds, enough to
        // cross a picture 10.8 high from above its top edge; the pull adds to that and slants it.
        var rain = Particles(2, 9.5f, 70, p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Drop);
            p.Rate = 210;
            p.Ahead = 1;
            p.Life = 0.85f;
            p.Shape = EmitShape.Box(30, 1);
            p.Speed = -17;
            p.Pull = new(-4, -8, 0);
            (p.Size, p.Tint, p.Stretch) = ((0.12f, 0.2f), Color.Of("#E4F0FFC0"), 0.08f);
        });
        Sprite[] wet = [.. clouds.Append(farm).Select(thing => thing.Get<Sprite>()!)];
        var bow = rainbow.Get<Sprite>()!;
        // One number from 0 to 1 turns the whole weather. At 0 the farm and clouds are grey-blue,
        // the rainbow can't be seen and the rain is heard at 0.5; at 1 they have their own
        // colours, the rainbow is three quarters solid and the rain is silent.
        void Brighten(float sunny)
        {
            foreach (var thing in wet) thing.Tint = Color.Lerp(Color.Of("#A3AED0"), Color.White, sunny);
            bow.Tint = Color.White with { A = sunny * 0.75f };
            Weather!.Volume = 0.5f * (1 - sunny);
        }
        // Starts together with the rain's stop at 17.5 below, so picture, sound and drops change
        // as one; move both times together.
        Film.Value(17.5f, Curve.Soft(0, 1, 3), Brighten);

        // Vavo sits in his tub, and it doesn't move.
        Look(0, -4.6f, -1.2f, 7.4f, 0);
        Say(0.9f, vavo, Voices.Cartoon_tub_stuck);
        Feel(0.5f, vavo, EmotionTypeEnum.Sad, 3);
        Gesture(1, vavo, GestureTypeEnum.HandsToSides);
        Watch(3.9f, vavo, Hero.Object);
        Look(3.7f, -0.6f, 0, High, 1.6f);

        // Zimble comes backwards and throws the rope.
        Drive(0, 17.5f, Road, 0);
        Drive(3.9f, 1.4f, Road, 3, Ease.SineOut);
        // Beeps at 4, 4.7, 5.4 and 6.1, all while he reverses from 3.9 to 6.9.
        for (var i = 0; i < 4; i++) Hear(4 + i * 0.7f, Sounds.Backwards, 0.7f);
        Look(6.8f, -1.1f, -0.6f, 9.3f, 0.9f);
        Say(7.1f, Hero.Driver, Voices.Cartoon_tub_pull);
        // The rope hangs between a spot on the car and the noose on the tub, so it needs no moves
        // of its own when either of them moves.
        var rope = Rope(Hero.Spot(-2.68f, 0.75f), noose, 2, 53);
        Appear(8, rope);
        Throw(8, noose, 2.3f, 1.7f, 1.2f, 0.5f);
        Hear(8, Sounds.Throw);

        Look(10.2f, -0.6f, 0, High, 0.8f);

        // He pulls, and pulls, and pulls.
        for (var i = 0; i < 3; i++)
        {
            // The pulls begin at 10.7, 11.85 and 13. Each one falls back by 1.1 seconds after its
            // start, just before the next at 1.15.
            var at = 10.7f + i * 1.15f;
            // The car hardly moves here, so the slip is what spins the wheels. It is above the 9
            // units per second at which HeroCar's motor reaches its full pitch and volume.
            Do(at, () => { Hero.Slips = 14; spray.Emit(14); });
            Do(at + 0.3f, () => spray.Emit(14));
            Drive(at, 2 + i * 0.2f, Road, 0.5f, Ease.BackOut);
            // Each pull tips the tub further: 5, 8, then 11 degrees.
            Turn(at, tub, -5 - i * 3, 0.5f, Ease.BackOut);
            Hear(at, Sounds.FXUnique_Adventure1_stuck_squeeze, 0.7f);
            Do(at + 0.7f, () => Hero.Slips = 0);
            // The last pull doesn't fall back: the car stays at 2.4 and the tub stays tipped until
            // the mud lets go.
            if (i == 2) continue;
            Drive(at + 0.7f, 1.5f, Road, 0.4f);
            Turn(at + 0.7f, tub, 0, 0.3f);
        }

        // Then the mud lets go.
        const float pop = 14, down = pop + 1.45f;
        Do(pop, () => mud.Emit(50));
        Hear(pop, Sounds.FXUnique_Adventure1_stuck_pop_full);
        Vanish(pop, rope);
        Vanish(pop, duck);
        Pose(pop, vavo, "Fall");
        Feel(pop, vavo, EmotionTypeEnum.Surprise);
        Feel(pop, Hero.Driver, EmotionTypeEnum.Surprise);
        Drive(pop, 3.2f, Road, 0.6f, Ease.QuadIn);
        // Flies for 1.45 seconds, so it comes down exactly at the time called down, 15.45, when
        // the thud, the hay and Vavo's pose follow. It ends 0.6 above its old height, on the hay.
        Throw(pop, tub, 10, TubRoad + 0.6f, 7.8f, 1.45f);
        // A whole turn and 6 degrees more, so the tub comes to rest a little tipped.
        Turn(pop, tub, -366, 1.45f, Ease.Linear);
        Look(pop, 5, 0, High, 1.2f);
        // The car needs 0.6 seconds to reach 3.2, so the crash, the hay and the tuft on its face
        // all wait that long.
        Do(pop + 0.6f, () => { hay.Emit(40); Hero.Car.Bounce(-5); });
        Appear(pop + 0.6f, Show(Pictures.HayTuft, 0, 0.42f, 32, under: Hero.Car.Part(CarPart.Face)));
        Hear(pop + 0.6f, Sounds.Crash_1, 0.6f);
        Do(down, () => hay.Emit(70));
        Hear(down, Sounds.Thud_1);
        Hear(down + 0.1f, Sounds.Rustle);
        Pose(down, vavo, "Idle");
        var tuft = OnHead(vavo, Pictures.HayTuft, 0.29f, 58);
        Appear(down, tuft);

        Feel(16.6f, Hero.Driver, EmotionTypeEnum.Shame, 2);
        Say(16.6f, Hero.Driver, Voices.Cartoon_tub_oops);
        Do(17.5f, () => rain.Stop());
        Hear(18, Sounds.Sparkle, 0.6f);
        WatchChild(18.6f, vavo);
        Feel(18.8f, vavo, EmotionTypeEnum.Joy, 3);
        Gesture(18.9f, vavo, GestureTypeEnum.WavingHands);
        Say(19, vavo, Voices.Cartoon_tub_again);

        // Somebody is missing.
        var diver = ShowSoft(Pictures.BathDuck, 10.15f, 10, 60, Sounds.Squeak_2);
        // This is a second duck, in place of the one that vanished from the tub. It falls for 0.7
        // seconds and is swapped at 22.9 for a third one, which sits on Vavo's head and follows
        // it.
        Move(22.2f, diver, 10.15f, 1.7f, 0.7f, Ease.QuadIn);
        Turn(22.2f, diver, 360, 0.7f, Ease.Linear);
        Vanish(22.9f, diver);
        Appear(22.9f, OnHead(vavo, Pictures.BathDuck, 0.42f, 59));
        Hear(22.9f, Sounds.Squeak_2);
        Gesture(23.1f, vavo, GestureTypeEnum.GigleTwoHands);
        Do(23.6f, Hero.Car.Honk);
        End(26);
    }

    /// <summary>
    /// Hangs a picture on the friend's head, so that it follows each nod. X and Y are set anew,
    /// while the depth that Show gave is kept. The world scale is set last, under its parent, so
    /// the picture's size doesn't depend on the friend's.
    /// </summary>
    SceneObject OnHead(SceneObject friend, string picture, float height, int layer)
    {
        var thing = Show(picture, 0, 0, layer, under: friend.Get<CharacterPivot>()!.Head);
        thing.LocalPosition = thing.LocalPosition with { X = 0, Y = height };
        thing.WorldScale = Vector3.One;
        return thing;
    }

    /// <summary>
    /// The drift is a loop of its own and not a cue of the film, so it goes on whatever the film's
    /// position is.
    /// </summary>
    SceneObject Cloud(string picture, float x, float y, float size)
    {
        var cloud = ShowSoft(picture, x, y, -95, Sounds.Drop_1, size);
        cloud.MoveBy(new(1, 0, 0), 12).Ease(Ease.SineBoth).Loop(back: true);
        return cloud;
    }
}
