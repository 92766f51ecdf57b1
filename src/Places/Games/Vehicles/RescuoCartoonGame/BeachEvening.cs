/*
 * Plays a cartoon in which a digger lifts a friend out of the sand and a shell then sings and
 * sneezes. Build places everything first and enters each step with its time, so times and not
 * lines make the order. Layers do the hiding: Zuri, at 46, stands between the back of the hole at
 * 33 and the heap at 60. Her parent, lift, rests at zero until the shovel grips her and from then
 * on follows the shovel's tip, so her own places mean something else after that moment.
 */
using Game.Characters.Faces;
using Places.Games.Vehicles.Shared.Cars;

namespace Places.Games.Vehicles.RescuoCartoonGame;

/// <summary>Zuri has dug until only her ears look out. The digger lifts her, and her treasure sings.</summary>
public sealed class BeachEvening : CarCartoon
{
    const float Road = -3.3f, Stop = 1.3f, Heap = -3.3f, HeapFoot = -4.1f, Top = HeapFoot + 2.4f, Dug = -4.1f;

    static readonly string[] Song = [Sounds.Flower_1, Sounds.Flower_3, Sounds.Flower_5, Sounds.Flower_3, Sounds.Flower_4, Sounds.Flower_2, Sounds.Flower_1, Sounds.Flower_5];

    protected override void Build()
    {
        Accompany(Sounds.Music_Scenario_2, Sounds.SurfLoop);
        Shine("#FFDDBE", "#C89AD0");
        Show(Pictures.EveningBeach, 0, 0, -100);
        Show(Pictures.Surf, 0, -1.9f, -60).MoveBy(new(0.6f, -0.35f, 0), 2.8f).Ease(Ease.SineBoth).Loop(back: true);
        ShowSoft(Pictures.BeachPalm, 7.9f, -3.6f, 8, Sounds.Boing_3).Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (1.6f, 0, 5));
        var crab = ShowSoft(Pictures.BeachCrab, 4.5f, -4.9f, 80, Sounds.Knock_3);
        crab.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (7, 0.05f, 0.5f));

        Show(Pictures.SandHoleBack, Heap, Top - 0.12f, 33, 1.25f);
        var lift = Thing("Lift", 0, 0);
        var zuri = Friend(CharacterNamesEnum.Zuri, Heap, Dug, 46, under: lift);
        ShowSoft(Pictures.SandHeap, Heap, HeapFoot, 60, Sounds.Rustle, 1.25f);
        var shell = Thing("Shell", Heap, Top);
        Show(Pictures.ShellLower, 0, 0, 64, under: shell);
        var pearl = Show(Pictures.Pearl, 0, 0.16f, 65, under: shell);
        var mouth = ShowSoft(Pictures.ShellUpper, 0, 0.05f, 66, Sounds.Star_6, under: shell);
        var sand = Pieces(Heap, Top, 62, Pictures.Ball, "#FFDDA8 #F3C28C #D39A70", (0.08f, 0.22f), 0.5f);
        var notes = Particles(Heap, Top + 1.2f, 64, p =>
        {
            (p.PlaysItself, p.Picture, p.Colors) = (false, Media.Find<Picture>(Pictures.Note), Recipes.Party);
            p.Life = 2.4f;
            p.Shape = EmitShape.Fan(80, 0.5f);
            p.Speed = (1.2f, 2.2f);
            p.Sway = 0.5f;
            p.Size = (0.7f, 0.95f);
            (p.Angle, p.ColorOverLife) = ((-15, 15), Gradient.Of("#FFFFFF #FFFFFF #FFFFFF00"));
        });

        // Somebody digs.
        Look(0, Heap, -1.4f, 7, 0);
        for (var i = 0; i < 7; i++)
        {
            Do(0.3f + i * 0.35f, () => sand.Emit(12));
            Hear(0.3f + i * 0.35f, Sounds.Rustle, 0.5f);
        }
        Look(2.6f, -0.4f, 0, High, 1.6f);
        Move(2, crab, -1, -4.9f, 9);
        Move(13, crab, 6, -4.9f, 9);

        Drive(0, -17, Road, 0);
        Drive(2.7f, Stop, Road, 2.8f, Ease.SineOut);
        Look(5.4f, -0.4f, -0.9f, 8.4f, 0.9f);
        Say(5.6f, Hero.Driver, Voices.Cartoon_beach_where);
        for (var i = 0; i < 2; i++)
        {
            // Each hop is over after 0.4, just when the next begins, and ends at Dug, where the
            // gripping later expects her.
            Move(7.4f + i * 0.4f, zuri, Heap, Dug + 0.3f, 0.18f, Ease.BackOut);
            Move(7.6f + i * 0.4f, zuri, Heap, Dug, 0.2f);
            Hear(7.4f + i * 0.4f, Sounds.Boing_2, 0.6f);
        }
        Say(8.3f, Hero.Driver, Voices.Cartoon_beach_ears);

        // Down with the shovel, and up with Zuri.
        var arm = Hero.Car.Part(CarPart.Tool);
        // A spot at the end of the shovel's arm, in the arm's own measure. Tip reckons with the
        // same two numbers, so they must change together.
        var tip = Hero.Spot(-1.43f, 0.64f, CarPart.Tool);
        const float down = 50, grip = 12.2f;
        Look(10.8f, -0.4f, 0, High, 0.9f);
        Turn(11, arm, down, 1, Ease.BackOut);
        Do(11.8f, () => sand.Emit(30));
        Hear(11.8f, Sounds.Rustle);
        // Reckoned and not read from tip, since the arm has not yet turned while Build runs.
        var deep = Tip(down);
        // From now on she moves with the shovel, but stays upright and in her layer.
        Do(grip, () => lift.Add<Follower>(f => (f.Leader, f.Offset, f.Lag) = (tip, new(0, 0, -tip.Position.Z), 0)));
        // At this moment lift leaps from zero to the tip. Taking deep away from her place at the
        // same time, with a duration of 0, hides the leap; without it she would jump aside by the
        // whole way to the shovel.
        Move(grip, zuri, Heap - deep.X, Dug - deep.Y, 0);
        Pose(grip, zuri, "Drag");
        // The target is now counted from the tip: she flies out of the heap in an arc and sits on
        // the shovel at 12.9, while the arm is already rising from 12.7 on.
        Throw(grip, zuri, 0, 0.1f, 1.6f, 0.7f);
        Do(grip + 0.1f, () => sand.Emit(50));
        Hear(grip + 0.1f, Sounds.FXUnique_Adventure1_stuck_pop);
        Feel(grip, zuri, EmotionTypeEnum.Surprise, 1.5f);
        Pose(grip + 0.7f, zuri, "Sit");
        Turn(grip + 0.5f, arm, -12, 1.3f, Ease.BackOut);

        // Her treasure comes after her.
        Feel(14.1f, zuri, EmotionTypeEnum.Joy, 4);
        Say(14.2f, zuri, Voices.Cartoon_beach_treasure);
        // The shell lies there from the start but without any size, until it springs out of the
        // heap at 15.6.
        Size(0, shell, 0, 0, 0);
        Size(15.6f, shell, 1.35f, 1.35f, 0.5f, Ease.BackOut);
        Throw(15.6f, shell, Heap, Top + 0.25f, 1.6f, 0.6f);
        Watch(16.2f, zuri, shell);
        Watch(16.4f, Hero.Driver, shell);
        Do(16.2f, Tune.TurnOff);
        Hear(15.6f, Sounds.Pop_2);
        Look(16.4f, -1.6f, 0.3f, 10.2f, 1.2f);
        for (var i = 0; i < Song.Length; i++)
        {
            var at = 17 + i * 0.5f;
            Hear(at, Song[i]);
            Do(at, () => notes.Emit(2));
            // Opening takes 0.12 and closing 0.3, so the mouth is shut again before the next note,
            // 0.5 later.
            Move(at, mouth, 0, 0.5f, 0.12f, Ease.QuadOut);
            Move(at + 0.12f, mouth, 0, 0.05f, 0.3f);
            Turn(at, shell, i % 2 == 0 ? 7 : -7, 0.4f);
            Turn(at, Hero.Object, i % 2 == 0 ? 1.5f : -1.5f, 0.4f);
        }

        // Sand tickles.
        const float sneeze = 22;
        // A slow breath in: the shell leans back and opens until 21.9, and the sneeze at 22 jerks
        // it the other way within 0.12.
        Turn(21.1f, shell, -14, 0.8f);
        Move(21.1f, mouth, 0, 0.4f, 0.8f);
        Turn(sneeze, shell, 10, 0.12f, Ease.BackOut);
        Turn(sneeze + 0.3f, shell, 0, 0.4f);
        Hear(sneeze, Sounds.Sneeze);
        Feel(sneeze, zuri, EmotionTypeEnum.Surprise, 1);
        Feel(sneeze, Hero.Driver, EmotionTypeEnum.Surprise, 2);
        Do(sneeze, () => sand.Emit(60));
        // The target is the pearl's own place in the shell, so it flies up and is back at 22 + 1.7
        // = 23.7. The mouth stays open until then and shuts at 23.75, with the gulp.
        Throw(sneeze, pearl, 0, 0.16f, 5, 1.7f);
        Move(sneeze + 0.1f, mouth, 0, 0.55f, 0.1f);
        Hear(sneeze + 0.1f, Sounds.Throw, 0.7f);
        Do(23, Tune.TurnOn);
        Say(22.6f, zuri, Voices.Cartoon_beach_bless);
        Move(sneeze + 1.75f, mouth, 0, 0.05f, 0.12f);
        Hear(sneeze + 1.75f, Sounds.Gulp);
        Gesture(24.2f, zuri, GestureTypeEnum.GigleTwoHands);
        End(26.5f);
    }

    /// <summary>Where the end of the shovel's arm is when the arm has turned so far.</summary>
    static Vector2 Tip(float degrees)
    {
        // The arm's end turns about its foot: at 0 degrees it is (-1.43, 0.64) away from it, at 50
        // degrees about (-1.41, -0.68), which is down in the sand.
        var (sin, cos) = MathF.SinCos(degrees * Calc.ToRadians);
        var foot = CarDesign.All[2].Tool;
        // Size turns the car's measure into the scene's. The car is taken to stand upright at Stop
        // on the Road, as it does from 5.5 on, so the result holds only while it stays there.
        return new Vector2(Stop, Road + HeroCar.Height) + (foot + new Vector2(-1.43f * cos - 0.64f * sin, -1.43f * sin + 0.64f * cos)) * HeroCar.Size;
    }
}
