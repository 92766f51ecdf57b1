/*
 * Puts a snowed-in door, the hero's car and the parts of a snowman, then times three pushes that
 * shrink the drift on the right while the snowman grows on the left. All parts exist from the
 * start and are kept hidden by cues until their moment. Push and Land hold the moves that repeat,
 * and the times given to them must fit together, because a part should land as the thrown lumps
 * come down.
 */
using Game.Characters.Faces;

namespace Places.Games.Vehicles.RescuoCartoonGame;

/// <summary>The red door in the hill is snowed in. What the plough throws aside lands as somebody whom we know.</summary>
public sealed class SnowyNight : CarCartoon
{
    /// <summary>
    /// Road is a height; the other three are places along it: the door's hill, the snowman, and
    /// where the car waits between pushes.
    /// </summary>
    const float Road = -3.9f, Hill = 6.2f, Man = -7.6f, Stop = -1.6f;

    protected override void Build()
    {
        Accompany(Sounds.Music_GameCalm_3, Sounds.WindLoop, 0.25f);
        Shine("#DDE3FF", "#A09FEA");
        Show(Pictures.SnowyNight, 0, 0, -100);
        Show(Pictures.SnowDoorHill, Hill, Road + 0.3f, -20);
        var door = ShowSoft(Pictures.SnowDoor, Hill - 1.52f, Road + 0.48f, -18, Sounds.Knock_2);
        // The glow hangs on the car and drives with it, until it goes out at 26.5.
        var lamp = Show(Pictures.Glow, 3.6f, 0.2f, 19, 2.4f, Hero.Object);
        lamp.Get<Sprite>()!.Tint = Color.Of("#FFF0A890");
        // The light in his cabin.
        new SceneObject("Cabin light", Hero.Object) { LocalPosition = new(0.6f, 1.6f, -1.5f) }.Add<Light>(l => (l.Kind, l.Color, l.Strength, l.Reach) = (LightKind.Lamp, Color.Of("#FFE2A8"), 0.7f, 5));
        var drift = ShowSoft(Pictures.SnowDrift, Hill, Road - 0.15f, 40, Sounds.Step_1, 1.1f);
        Particles(0, 9.5f, 90, p =>
        {
            p.Rate = 32;
            // As long as a flake's life, so the sky is already full of snow in the first picture.
            p.Ahead = 12;
            p.Life = 12;
            p.Shape = EmitShape.Box(28, 1);
            p.Speed = (-1.6f, -1);
            p.Sway = 0.5f;
            (p.Size, p.Tint) = ((0.1f, 0.24f), Color.Of("#FFFFFFE0"));
        });

        var man = Thing("Snowman", Man, Road - 0.1f);
        man.LocalScale = new(1.12f);
        var feelers = new[] { -0.42f, 0.42f }.Select(x => Show(Pictures.SnowFeeler, x, 3.95f, 44, under: man)).ToList();
        // Each glow hangs on its feeler, so it takes over the feeler's place and size.
        var shines = feelers.Select(feeler => Show(Pictures.Glow, 0.1f, 1.5f, 43, 1.5f, feeler)).ToList();
        foreach (var shine in shines) shine.Get<Sprite>()!.Tint = Color.Of("#FFF0A0");
        var belly = ShowSoft(Pictures.SnowBelly, 0, 0, 45, Sounds.Step_2, under: man);
        var head = ShowSoft(Pictures.SnowHead, 0, 2.2f, 47, Sounds.Squeak_1, under: man);
        Show(Pictures.SnowCarrot, 0, 0.79f, 50, 0.8f, head);
        var snow = Pieces(3.2f, Road + 1, 64, Pictures.Ball, "#FFFFFF #E4ECFF #C4D1F8", (0.1f, 0.3f), 0.8f);
        var plop = Pieces(Man, Road + 1, 64, Pictures.Ball, "#FFFFFF #E4ECFF", (0.08f, 0.24f), 1);

        Drive(0, -18, Road, 0);
        Drive(0.3f, Stop, Road, 3.2f, Ease.SineOut);
        Feel(3.5f, Hero.Driver, EmotionTypeEnum.Surprise, 3);
        Look(3.4f, -0.2f, -0.8f, 7.4f, 0.9f);
        Say(3.7f, Hero.Driver, Voices.Cartoon_snow_door);
        Do(3.8f, () => Hero.Object.Shake(new(0.07f, 0.03f, 0), 1.2f));

        // One, two: he gets ready.
        Say(6.8f, Hero.Driver, Voices.Cartoon_snow_push);
        // Two short steps back, to -1.95 and then -2.3, before the first real push.
        Drive(6.8f, Stop - 0.35f, Road, 0.35f, Ease.BackOut);
        Drive(7.5f, Stop - 0.7f, Road, 0.35f, Ease.BackOut);
        // For 0.8 seconds the wheels spin and the motor roars while the car stands.
        Do(8.1f, () => Hero.Slips = 16);
        Do(8.9f, () => Hero.Slips = 0);
        Look(8, 0, 0, High, 0.9f);

        // Three times he pushes, and each time something lands behind him.
        Push(9, 0.75f);
        Push(11.6f, 0.45f);
        Push(14.2f, 0);
        // The first push hits at 9.85 and its first lump is gone at 10.8, so the belly pops up at
        // 10.7, hiding the change. The head follows the second push in the same way, and the
        // feelers follow the third.
        Land(10.7f, belly);
        Land(13.3f, head);
        foreach (var (i, feeler) in feelers.Index())
        {
            var at = 15.9f + i * 0.35f;
            // Without this cue at 0 the feeler would be seen standing in the air from the start.
            // Its width stays 1, so it later grows upwards only.
            Size(0, feeler, 1, 0, 0);
            Size(at, feeler, 1, 1, 0.6f, Ease.ElasticOut);
            Hear(at, i == 0 ? Sounds.Boing_1 : Sounds.Boing_2, 0.7f);
        }
        Do(16.4f, () => door.Get<Springy>()!.Poke(0.5f));

        // It looks like somebody.
        Watch(16.2f, Hero.Driver, head);
        Look(16.4f, -3.2f, 0, 9.6f, 1.4f);
        Feel(16.8f, Hero.Driver, EmotionTypeEnum.Joy, 8);
        Say(17, Hero.Driver, Voices.Cartoon_snow_me);
        foreach (var shine in shines) Appear(19.5f, shine);
        Hear(19.5f, Sounds.SwitchOn);
        Do(20.3f, Hero.Car.Honk);
        Hop(21.1f, man);
        Hear(21.1f, Sounds.Horn_2, 0.6f);

        Say(22, Hero.Driver, Voices.Cartoon_snow_night);
        Look(22.4f, 0, 0, High, 2.4f);
        foreach (var shine in shines) Vanish(25.6f, shine);
        Hear(25.6f, Sounds.SwitchOff);
        Turn(25.8f, head, -10, 0.9f);
        Vanish(26.5f, lamp);
        Hear(26.5f, Sounds.SwitchOff, 0.6f);
        End(27.6f);

        // One push: back to -2.6 in half a second, forward to -0.4, and a hit 0.85 seconds after
        // the start. The car is back at its stop after 2.1 seconds, which fits the 2.6 between two
        // pushes. The value left is the share of the drift's height that remains.
        void Push(float at, float left)
        {
            Drive(at, Stop - 1, Road, 0.5f);
            Drive(at + 0.5f, Stop + 1.2f, Road, 0.35f, Ease.QuadIn);
            Do(at + 0.85f, () => { snow.Emit(50); Hero.Car.Bounce(-4); });
            Hear(at + 0.85f, Sounds.Crash_2, 0.6f);
            // The drift keeps its width of 1.1 while its height sinks to 0.825, then 0.495. At 0
            // the width goes too, so no flat line is left.
            Size(at + 0.85f, drift, left == 0 ? 0 : 1.1f, left * 1.1f, 0.4f, Ease.BackOut);
            for (var i = 0; i < 4; i++)
            {
                var lump = Show(Pictures.SnowLump, 3.4f, Road + 1.5f, 70, 0.7f + i * 0.12f);
                Appear(at + 0.85f + i * 0.13f, lump);
                // The lumps leave 0.13 seconds apart, in arcs of 5.8 and 4.9 by turns, so they
                // don't fly as one. Each flies 0.95 seconds and vanishes just as it arrives.
                Throw(at + 0.85f + i * 0.13f, lump, Man, Road + 1.4f, 5.8f - i % 2 * 0.9f, 0.95f);
                Turn(at + 0.85f, lump, 400, 1.2f, Ease.Linear);
                Vanish(at + 1.8f + i * 0.13f, lump);
            }
            Hear(at + 0.9f, Sounds.Whoosh_1);
            Drive(at + 1.3f, Stop, Road, 0.8f);
        }

        // Hides the part from the first moment on and lets it spring up at its time; what hangs on
        // it, like the head's carrot, comes with it.
        void Land(float at, SceneObject part)
        {
            Size(0, part, 0, 0, 0);
            Size(at, part, 1, 1, 0.7f, Ease.ElasticOut);
            Do(at, () => plop.Emit(24));
            Hear(at, Sounds.Thud_2);
        }
    }
}
