namespace Studio.Sound;

/// <summary>
/// All short sounds, a recipe each: a few tones that slide, some breath of noise, now and then a note of the toy orchestra.
/// A name here is the name in the game. Several of one kind are numbered, so that nothing is heard twice running.
/// </summary>
static partial class Effects
{
    const int Rate = Wave.Rate;

    public static readonly Dictionary<string, Func<Wave>> All = new(Keys().Concat(Tailor()).Concat(Landscapes()))
    {
        // Fingers and buttons
        ["Tap"] = () => Mix(0.12, (0, Slide(520, 380, 0.06, 0.5)), (0, Air(3000, 1800, 0.02, 0.25))),
        ["Press"] = () => Mix(0.14, (0, Slide(300, 210, 0.09, 0.7)), (0, Air(1800, 900, 0.025, 0.3))),
        ["Release"] = () => Mix(0.14, (0, Slide(380, 560, 0.08, 0.55))),
        ["BackBtn_click"] = () => Mix(0.3, (0, Slide(440, 330, 0.08, 0.6)), (0.07, Slide(330, 520, 0.1, 0.5))),
        ["SwitchOn"] = () => Mix(0.45, (0, Knock(900, 0.03)), (0.02, Bell(84, 0.35)), (0.07, Bell(91, 0.3))),
        ["SwitchOff"] = () => Mix(0.4, (0, Knock(700, 0.03)), (0.02, Bell(79, 0.3)), (0.07, Bell(72, 0.3))),
        ["Show"] = () => Mix(0.25, (0, Slide(260, 620, 0.13, 0.6)), (0.02, Air(1200, 3600, 0.1, 0.12))),
        ["Hide"] = () => Mix(0.25, (0, Slide(600, 240, 0.13, 0.6)), (0.02, Air(3200, 900, 0.1, 0.12))),

        // Soft things
        ["Pop.1"] = () => Pop(1), ["Pop.2"] = () => Pop(1.12), ["Pop.3"] = () => Pop(1.26), ["Pop.4"] = () => Pop(1.5), ["Pop.5"] = () => Pop(1.68), ["Pop.6"] = () => Pop(2),
        ["Bubble.1"] = () => Mix(0.2, (0, Slide(420, 1150, 0.1, 0.6))), ["Bubble.2"] = () => Mix(0.2, (0, Slide(520, 1400, 0.08, 0.6))),
        ["Bubble.3"] = () => Mix(0.3, (0, Slide(340, 900, 0.09, 0.5)), (0.1, Slide(480, 1300, 0.08, 0.5))),
        ["Boing.1"] = () => Boing(170, 0.6), ["Boing.2"] = () => Boing(215, 0.5), ["Boing.3"] = () => Boing(130, 0.75),
        ["Peep"] = () => Mix(0.25, (0, Slide(2500, 3500, 0.04, 0.4)), (0.035, Slide(3500, 2600, 0.11, 0.5, 2))),
        ["Squeak.1"] = () => Mix(0.3, (0, Slide(900, 1500, 0.09, 0.4, 2)), (0.1, Slide(1450, 1000, 0.1, 0.4, 2))),
        ["Squeak.2"] = () => Mix(0.25, (0, Slide(1100, 1800, 0.07, 0.35, 2)), (0.08, Slide(1700, 1200, 0.08, 0.35, 2))),
        ["Jump"] = () => Mix(0.35, (0, Slide(230, 640, 0.2, 0.7)), (0.02, Air(700, 2200, 0.14, 0.15))),
        ["Land"] = () => Mix(0.3, (0, Slide(160, 62, 0.13, 1)), (0, Air(900, 260, 0.09, 0.5))),
        ["Step.1"] = () => Step(1), ["Step.2"] = () => Step(1.1), ["Step.3"] = () => Step(0.93), ["Step.4"] = () => Step(1.18),
        ["Thud.1"] = () => Mix(0.3, (0, Slide(210, 80, 0.14, 1)), (0, Knock(420, 0.05))), ["Thud.2"] = () => Mix(0.3, (0, Slide(260, 95, 0.12, 1)), (0, Knock(520, 0.05))),
        ["Knock.1"] = () => Mix(0.2, (0, Knock(620, 0.06)), (0, Knock(940, 0.04))), ["Knock.2"] = () => Mix(0.2, (0, Knock(740, 0.06)), (0, Knock(1120, 0.04))),
        ["Knock.3"] = () => Mix(0.2, (0, Knock(520, 0.07)), (0, Knock(800, 0.04))),

        // A toy drum to jump on, hands that meet, and a bell on a table
        ["Drum.1"] = () => Drum(1), ["Drum.2"] = () => Drum(1.19), ["Drum.3"] = () => Drum(0.84),
        ["Clap.1"] = () => Clap(1), ["Clap.2"] = () => Clap(1.18),
        ["BellRing"] = () => Mix(1.6, (0, Knock(1700, 0.02)), (0, Bell(84, 1.3)), (0, Quiet(Bell(96, 0.7), 0.5)), (0.004, Quiet(Bell(103, 0.3), 0.25))),

        ["Sneeze"] = () => Mix(0.5, (0, Slide(620, 240, 0.1, 0.5, 2)), (0.01, Air(4600, 1300, 0.24, 1)), (0.03, Slide(300, 170, 0.16, 0.35))),

        // Nine pillows that hum in their sleep, each a note higher
        ["PillowHum.1"] = () => Cries.Pillow(0), ["PillowHum.2"] = () => Cries.Pillow(2), ["PillowHum.3"] = () => Cries.Pillow(4), ["PillowHum.4"] = () => Cries.Pillow(5),
        ["PillowHum.5"] = () => Cries.Pillow(7), ["PillowHum.6"] = () => Cries.Pillow(9), ["PillowHum.7"] = () => Cries.Pillow(11), ["PillowHum.8"] = () => Cries.Pillow(12),
        ["PillowHum.9"] = () => Cries.Pillow(14),

        // Mice, and what flies at them. All of it fits to tunes in C
        ["FXUnique_RhythmShooter_Cheese.1"] = () => Cheese(72), ["FXUnique_RhythmShooter_Cheese.2"] = () => Cheese(74), ["FXUnique_RhythmShooter_Cheese.3"] = () => Cheese(76),
        ["FXUnique_RhythmShooter_Cheese.4"] = () => Cheese(79), ["FXUnique_RhythmShooter_Cheese.5"] = () => Cheese(81), ["FXUnique_RhythmShooter_Cheese.6"] = () => Cheese(84),
        ["FXUnique_RhythmShooter_Mouse_joy.1"] = () => Cheep(84, 88), ["FXUnique_RhythmShooter_Mouse_joy.2"] = () => Cheep(86, 91), ["FXUnique_RhythmShooter_Mouse_joy.3"] = () => Cheep(88, 84, 91),
        ["FXUnique_RhythmShooter_Mouse_joy.4"] = () => Cheep(91, 93), ["FXUnique_RhythmShooter_Mouse_joy.5"] = () => Cheep(84, 86, 88), ["FXUnique_RhythmShooter_Mouse_joy.6"] = () => Cheep(93, 88),
        ["FXUnique_RhythmShooter_Mouse_joy.7"] = () => Cheep(91, 88, 93),
        ["FXUnique_RhythmShooter_Cake_steal"] = () => Mix(0.7, (0, Air(2600, 900, 0.1, 0.5)), (0.05, Slide(240, 120, 0.12, 0.7)), (0.2, Slide(1500, 1000, 0.09, 0.35, 2)), (0.32, Slide(1300, 900, 0.1, 0.3, 2))),

        // A wide brush on the sky, and one that pushes slush; who lives up there
        ["PaintStroke.1"] = () => Stroke(1), ["PaintStroke.2"] = () => Stroke(1.2), ["PaintStroke.3"] = () => Stroke(0.86),
        ["SlushPush.1"] = () => Slush(1), ["SlushPush.2"] = () => Slush(1.16), ["SlushPush.3"] = () => Slush(0.88),
        ["SkySwallow.1"] = () => Mix(0.5, (0, Slide(3300, 4300, 0.04, 0.3)), (0.05, Slide(4200, 3400, 0.05, 0.32)), (0.12, Slide(3500, 4600, 0.04, 0.3)), (0.17, Slide(4500, 3000, 0.09, 0.34))),
        ["SkyCrane.1"] = () => Mix(0.8, (0, Purr(430, 600, 0.13, 30, 0.5)), (0.17, Purr(560, 720, 0.2, 30, 0.6)), (0.36, Purr(700, 560, 0.24, 28, 0.4))),

        // Air and water
        ["Whoosh.1"] = () => Mix(0.45, (0, Air(400, 2400, 0.2, 0.8)), (0.17, Air(2300, 500, 0.24, 0.7))),
        ["Whoosh.2"] = () => Mix(0.35, (0, Air(600, 3400, 0.14, 0.7)), (0.12, Air(3200, 800, 0.2, 0.6))),
        // A blade, or a small belly, that sets out over the ice
        ["IceGlide.1"] = () => IceGlide(1), ["IceGlide.2"] = () => IceGlide(1.13), ["IceGlide.3"] = () => IceGlide(0.9),
        ["Rustle"] = () => Mix(0.5, (0, Air(3800, 2600, 0.08, 0.5)), (0.07, Air(2900, 4200, 0.1, 0.6)), (0.19, Air(4300, 2500, 0.09, 0.45)), (0.29, Air(2700, 3600, 0.12, 0.3))),
        // A stiff card that turns round, and turns back
        ["Card.Open"] = () => Mix(0.25, (0, Air(1400, 3800, 0.06, 0.55)), (0.07, Knock(1350, 0.02)), (0.075, Air(3600, 2200, 0.05, 0.35))),
        ["Card.Close"] = () => Mix(0.25, (0, Air(3400, 1500, 0.07, 0.5)), (0.08, Knock(900, 0.025)), (0.085, Air(1800, 1100, 0.04, 0.3))),
        ["Throw"] = () => Mix(0.4, (0, Air(500, 2600, 0.16, 0.6)), (0, Slide(320, 760, 0.22, 0.35))),
        ["Splash"] = () => Mix(0.8, (0, Air(2600, 700, 0.3, 0.9)), (0.05, Slide(300, 900, 0.08, 0.4)), (0.14, Slide(420, 1250, 0.07, 0.35)), (0.25, Slide(380, 1050, 0.06, 0.25)), (0.36, Slide(600, 1500, 0.05, 0.2))),
        ["Drop.1"] = () => Mix(0.25, (0, Slide(520, 1500, 0.06, 0.6)), (0.03, Slide(900, 1700, 0.05, 0.2))), ["Drop.2"] = () => Mix(0.25, (0, Slide(640, 1800, 0.05, 0.55))),

        // The bathroom: a tub that empties itself, and a rubber duck
        ["Gurgle"] = Gurgle, ["Quack.1"] = () => Quack(1), ["Quack.2"] = () => Quack(1.14),

        // Washing day: a jet of foam, a squeezed sponge, a rain cloud
        ["Trumpet"] = () => Mix(0.8, (0, Slide(330, 520, 0.12, 0.5, 7)), (0.14, Slide(500, 760, 0.2, 0.6, 7)), (0.33, Slide(770, 640, 0.24, 0.5, 7)), (0.02, Air(1500, 2600, 0.4, 0.2))),
        ["Foam.1"] = () => Foam(1), ["Foam.2"] = () => Foam(1.14), ["Foam.3"] = () => Foam(0.9),
        ["Sponge.1"] = () => Sponge(1), ["Sponge.2"] = () => Sponge(1.2), ["Sponge.3"] = () => Sponge(0.88),
        ["Rain"] = () => Shower(70, 26), ["RainStarts"] = () => Mix(0.5, (0, Air(700, 3200, 0.45, 0.8)), (0.05, Slide(260, 760, 0.12, 0.4)), (0.2, Slide(420, 1100, 0.07, 0.3))),
        ["RainStops"] = () => Mix(0.9, (0, Air(2800, 700, 0.3, 0.6)), (0.2, Slide(620, 1500, 0.06, 0.45)), (0.42, Slide(520, 1250, 0.06, 0.35)), (0.68, Slide(700, 1700, 0.05, 0.25))),
        ["CloudWaits"] = CloudWaits,
        ["CarComes"] = () => Drive(1.5, 1.25, 0.7, squeals: true), ["CarLeaves"] = () => Drive(1.1, 0.85, 1.9, squeals: false),

        // A thunderstorm that only grumbles
        ["Thunder"] = () => Mix(2.6, (0, Air(1700, 260, 0.22, 0.5)), (0.08, Air(300, 110, 1.1, 1)), (0.1, Slide(95, 58, 0.8, 0.7, 3)), (0.75, Air(210, 80, 1.6, 0.8)), (1.3, Slide(80, 52, 0.9, 0.4, 3))),
        // Panes of coloured glass: one lights up, all of them come, and the dull ones fall into the grass
        ["Pane.1"] = () => Pane(84), ["Pane.2"] = () => Pane(86), ["Pane.3"] = () => Pane(88), ["Pane.4"] = () => Pane(91), ["Pane.5"] = () => Pane(93), ["Pane.6"] = () => Pane(96),
        ["PanesCome"] = () => Mix(1.1, [.. Enumerable.Range(0, 11).Select(i => (i * 0.06, Quiet(Bell(new[] { 79, 84, 81, 88, 86, 91, 84, 93, 88, 96, 91 }[i], 0.4), 0.6)))]),
        ["PanesFall"] = () => Mix(1.8, [.. Enumerable.Range(0, 12).Select(i => (0.25 + i * 0.07 + i % 3 * 0.02, Quiet(Bell(new[] { 96, 88, 93, 84, 91, 86, 88, 79, 84, 76, 81, 72 }[i], 0.4), 0.5))), (0, Air(900, 2800, 0.3, 0.25)), (0.8, Air(2600, 700, 0.4, 0.3))]),

        ["RainLoop"] = Rain, ["SurfLoop"] = Surf, ["WindLoop"] = NightWind,

        // Balloons: each bursts in its own way, and one that is rubbed complains
        ["BalloonPop.1"] = () => Burst(1), ["BalloonPop.2"] = () => Burst(1.2, (0.05, Slide(420, 1150, 0.08, 0.4))), ["BalloonPop.3"] = () => Burst(0.84, (0.04, Air(1500, 500, 0.2, 0.45)), (0.1, Slide(300, 760, 0.06, 0.3))),
        ["BalloonPop.4"] = () => Burst(1.1, (0.06, Quiet(Bell(91, 0.3), 0.5)), (0.12, Quiet(Bell(96, 0.3), 0.4))), ["BalloonPop.5"] = () => Burst(0.94, (0.05, Slide(980, 1700, 0.05, 0.3, 2)), (0.11, Slide(1500, 900, 0.09, 0.25, 2))),
        ["BalloonRub.1"] = () => Rub(1), ["BalloonRub.2"] = () => Rub(1.22),
        ["GustComes"] = () => Mix(2.2, (0, Air(260, 1500, 0.9, 0.7)), (0.7, Air(1450, 300, 1.3, 0.6)), (0.35, Air(2600, 4200, 0.5, 0.14)), (0.8, Air(3800, 2200, 0.7, 0.12))),
        ["WaveComes"] = () => Mix(2.7, (0, Air(170, 950, 1, 0.9)), (0.9, Air(950, 190, 1.7, 0.7)), (0.45, Air(2200, 5200, 0.6, 0.26)), (1, Air(5200, 2000, 1.4, 0.24))),

        // Leaves that one jumps off
        ["FXUnique_ZoraraDadi_Jump_1"] = () => LeafJump(1), ["FXUnique_ZoraraDadi_Jump_2"] = () => LeafJump(1.12), ["FXUnique_ZoraraDadi_Jump_3"] = () => LeafJump(1.26), ["FXUnique_ZoraraDadi_Jump_4"] = () => LeafJump(0.9),

        // A big mouth at work
        ["Munch.1"] = () => Munch(1), ["Munch.2"] = () => Munch(1.15), ["Munch.3"] = () => Munch(0.88),
        ["Gulp"] = () => Mix(0.4, (0, Slide(330, 130, 0.13, 0.9)), (0.13, Slide(170, 520, 0.09, 0.7)), (0.14, Air(700, 1500, 0.06, 0.2))),
        ["Burp"] = Burp,
        ["Spit"] = () => Mix(0.5, (0, Slide(180, 420, 0.05, 0.8)), (0.01, Air(1500, 3400, 0.22, 0.9)), (0.05, Air(700, 300, 0.16, 0.6)), (0.2, Slide(700, 300, 0.12, 0.25))),

        // Somebody round in a hole that is too small, and the bubble in which he complains
        ["FXUnique_Adventure1_stuck_squeeze"] = () => Mix(0.75, (0, Slide(210, 330, 0.16, 0.6, 4)), (0.17, Slide(300, 230, 0.1, 0.45, 4)), (0.28, Slide(250, 430, 0.2, 0.7, 5)), (0.02, Air(900, 2100, 0.5, 0.14))),
        ["FXUnique_Adventure1_stuck_pop"] = () => Mix(0.35, (0, Slide(190, 760, 0.07, 1)), (0, Air(1200, 3600, 0.03, 0.5)), (0.07, Slide(520, 880, 0.06, 0.3))),
        ["FXUnique_Adventure1_stuck_pop_full"] = () => Mix(0.95, (0, Slide(230, 400, 0.2, 0.5, 4)), (0.21, Slide(150, 700, 0.09, 1)), (0.21, Air(900, 3800, 0.05, 0.7)), (0.27, Quiet(Spring(240, 0.55), 0.5))),
        ["FXUnique_BubbleAppear"] = () => Mix(0.85, (0, Slide(300, 720, 0.13, 0.6)), (0.1, Slide(560, 1240, 0.09, 0.5)), (0.18, Quiet(Note("musicbox", 91, 0.2), 0.2))),
        ["FXUnique_BubbleHide"] = () => Mix(0.3, (0, Slide(1050, 520, 0.08, 0.45)), (0.08, Slide(420, 1300, 0.03, 0.7)), (0.08, Air(2600, 4200, 0.02, 0.4))),
        ["Introduction.Light.FX.fxcommon_jump2"] = () => Mix(0.35, (0, Slide(270, 860, 0.16, 0.7)), (0.02, Air(800, 2800, 0.12, 0.15)), (0.13, Slide(700, 980, 0.08, 0.25))),

        // Toy trucks. The motor runs round and round without a seam.
        ["Engine"] = () => Motor(12, 72, 0.6), ["EngineIdles"] = () => Motor(7, 54, 0.25, light: true),
        ["Crash.1"] = () => Rattle(1), ["Crash.2"] = () => Rattle(1.16),
        ["Horn.1"] = () => Honk(60, 64), ["Horn.2"] = () => Honk(67, 71), ["Horn.3"] = () => Honk(53, 57),
        ["Backwards"] = () => Mix(0.4, (0, Quiet(Note("clarinet", 81, 0.2), 0.7))),
        // Four cars that stand side by side: together they are a chord
        ["CarHorn.1"] = () => Honk(48, 60), ["CarHorn.2"] = () => Honk(52, 64), ["CarHorn.3"] = () => Honk(55, 67), ["CarHorn.4"] = () => Honk(60, 72),

        // A race: three lights and the start, motors that can hardly wait, and a bottle of fizz that is opened, each time higher
        ["RaceLights"] = () => Mix(4, [.. new[] { 0, 1, 2 }.SelectMany(at => new[] { ((double)at, Note("marimba", 67, 0.4)), (at, Quiet(Note("clarinet", 55, 0.22), 0.5)) }),
            (3, Note("marimba", 79, 0.5)), (3, Quiet(Note("clarinet", 67, 0.6), 0.5)), (3, Quiet(Note("clarinet", 72, 0.6), 0.4)), (3, Bell(91, 0.5))]),
        ["RaceMotors"] = () => Mix(3.2, [.. Enumerable.Range(0, 6).Select(i => (i * 0.5, Slide(62 + i % 3 * 9, 118 + i * 12, 0.34, 0.4, 9))), .. Enumerable.Range(0, 6).Select(i => (0.33 + i * 0.5, Slide(116 + i * 12, 66, 0.2, 0.25, 9)))]),
        ["Fizz.1"] = () => Fizz(1), ["Fizz.2"] = () => Fizz(1.26), ["Fizz.3"] = () => Fizz(1.5),

        // A workshop. Parts fly and then clank into their places, and all six together are a tune that goes up
        ["Clank.1"] = () => Clank(48, 0.8), ["Clank.2"] = () => Clank(52, 1, (0.24, Quiet(Spring(190, 0.5), 0.5))), ["Clank.3"] = () => Clank(55, 1.1, (0.2, Slide(120, 240, 0.12, 0.6))),
        ["Clank.4"] = () => Clank(57, 1.2, (0.2, Slide(140, 280, 0.12, 0.6))), ["Clank.5"] = () => Clank(60, 1.4, (0.3, Bell(88, 0.3)), (0.4, Bell(91, 0.3))),
        ["Clank.6"] = () => Clank(64, 1.1, [.. Ticks(4, 0.06, 1).Select(t => (t.At + 0.26, t.Voice))]),
        ["Ratchet"] = () => Mix(0.7, [.. Ticks(9, 0.045, 1), (0.42, Knock(500, 0.07)), (0.42, Bell(72, 0.3))]),
        ["WheelSpin"] = () => Mix(1.5, [(0, Air(500, 1500, 0.2, 0.4)), .. Ticks(26, 0.02, 1.085)]),
        ["TrolleyRoll"] = () => Mix(1.1, [(0, Air(260, 420, 1, 0.9)), .. Ticks(14, 0.07, 1).Select((t, i) => (t.At, Quiet(t.Voice, 0.3 + i % 3 * 0.15))), (0.2, Quiet(Knock(300, 0.08), 0.4)), (0.7, Quiet(Knock(260, 0.08), 0.4))]),
        ["CarOff"] = () => Mix(1.7, (0, Slide(70, 250, 1.3, 0.9, 9)), (0.02, Slide(71, 256, 1.3, 0.5, 5)), (0, Air(2600, 1900, 0.3, 0.5)), (0.25, Air(500, 1500, 1.2, 0.5))),
        ["Spanner.1"] = () => Clink(72), ["Spanner.2"] = () => Clink(74), ["Spanner.3"] = () => Clink(76), ["Spanner.4"] = () => Clink(79), ["Spanner.5"] = () => Clink(81),
        // Vavo's lift is an accordion
        ["Accordion.Up"] = () => Mix(2, (0, Air(240, 900, 1.4, 0.35)), (0, Reeds(0.7, 48, 52, 55)), (0.6, Reeds(1, 53, 57, 60, 65))),
        ["Accordion.Down"] = () => Mix(1.7, (0, Air(900, 240, 1.1, 0.35)), (0, Reeds(0.6, 55, 59, 62, 65)), (0.6, Reeds(0.7, 48, 52, 55, 60))),
        ["Accordion.1"] = () => Mix(0.7, (0, Reeds(0.4, 60, 64, 67))), ["Accordion.2"] = () => Mix(0.7, (0, Reeds(0.4, 60, 65, 69))), ["Accordion.3"] = () => Mix(0.7, (0, Reeds(0.4, 59, 62, 67))),

        // The garage: slats of the door run round their drum, a turntable, a motor that wakes, a morning outside, and who sleeps in the tyre
        ["GarageDoor"] = GarageDoor, ["GarageTurn"] = GarageTurn, ["CarStarts"] = CarStarts, ["GarageMorningBirds"] = Birds, ["Meow.1"] = () => Cries.Meow(1), ["Meow.2"] = () => Cries.Meow(1.18),

        // A choir of frogs: do, re, mi, so, la, do
        ["Frog.1"] = () => Croak(48), ["Frog.2"] = () => Croak(50), ["Frog.3"] = () => Croak(52), ["Frog.4"] = () => Croak(55), ["Frog.5"] = () => Croak(57), ["Frog.6"] = () => Croak(60),

        // What happens to one of them: small hiccups, a great one, and all the air leaves him
        ["Hiccup.1"] = () => Hiccup(1), ["Hiccup.2"] = () => Hiccup(1.19),
        ["Hiccup.Big"] = () => Mix(0.9, (0, Air(500, 2600, 0.09, 0.7)), (0.06, Slide(190, 1150, 0.16, 1, 3)), (0.21, Knock(300, 0.09)), (0.21, Air(2400, 400, 0.35, 0.9)), (0.24, Quiet(Spring(150, 0.6), 0.5))),
        ["Hiccup.Bird"] = () => Mix(0.6, (0, Slide(300, 560, 0.1, 0.7, 5)), (0.09, Slide(980, 1900, 0.07, 0.8, 4)), (0.17, Knock(900, 0.04)), (0.18, Air(3400, 1500, 0.12, 0.4))),
        ["Deflate"] = () => Mix(1.7, [(0, Air(2200, 900, 1.5, 0.5)), .. Enumerable.Range(0, 40).Select(i => (i * 0.036, Slide(250 + 150 * Math.Sin(i * 0.7) - i * 3, 190 + 130 * Math.Sin(i * 0.7) - i * 2, 0.034, 0.6, 7)))]),
        ["SlideDown"] = () => Mix(1, (0, Slide(1700, 420, 0.85, 0.6, 2)), (0.02, Air(3000, 900, 0.8, 0.12))),
        ["SlideUp"] = () => Mix(1, (0, Slide(380, 1600, 0.85, 0.5, 2)), (0.02, Air(900, 3000, 0.8, 0.1))),

        ["Yawn"] = () => Mix(2.2, (0, Slide(250, 470, 0.8, 0.5, 5)), (0.72, Slide(475, 170, 1.2, 0.55, 5)), (0, Air(500, 1500, 1, 0.3)), (0.9, Air(1500, 400, 1.1, 0.35))),
        // Somebody learns the tuba, and the last note isn't quite the right one
        ["TubaPractice"] = () => Mix(2, [.. new[] { 36, 43, 36, 42 }.SelectMany((key, i) => new[] { (i * 0.42, Quiet(Note("accordion", key, 0.3), 0.9)), (i * 0.42, Quiet(Note("clarinet", key + 12, 0.3), 0.5)) })]),
        // A toy locomotive: short and long, then twice short
        ["TrainWhistle.1"] = () => Mix(1.1, [.. Steam(0, 0.16), .. Steam(0.26, 0.6)]), ["TrainWhistle.2"] = () => Mix(0.8, [.. Steam(0, 0.16), .. Steam(0.26, 0.3)]),
        // Ships say good evening, each in its own voice
        ["Toot.1"] = () => Toot(50), ["Toot.2"] = () => Toot(55), ["Toot.3"] = () => Toot(43),
        // An engine breathes
        ["Chuff.1"] = () => Mix(0.28, (0, Air(1500, 500, 0.2, 1)), (0, Slide(130, 70, 0.09, 0.5))), ["Chuff.2"] = () => Mix(0.28, (0, Air(1150, 420, 0.2, 0.85)), (0, Slide(115, 66, 0.09, 0.4))),

        // Who lives in the savannah. The cheetah chirps like a bird and purrs, as cheetahs really do
        ["Call.Elephant"] = Elephant, ["Call.Cheetah"] = Cheetah, ["Call.AnimatedCrocodile"] = Crocodile, ["Call.Monkey"] = Cries.Monkey, ["Call.Hyena"] = Cries.Hyena, ["Call.Zebra"] = Cries.Zebra,
        ["Call.Gazelle"] = Cries.Gazelle, ["Call.Sheep.1"] = () => Cries.Sheep(1), ["Call.Sheep.2"] = () => Cries.Sheep(1.25), ["Call.Hippo"] = Cries.Hippo, ["Call.Ostrich"] = Cries.Ostrich, ["Call.Rhino"] = Cries.Rhino,

        // Who flies, swims or crawls
        ["Call.Penguin"] = Cries.Penguin, ["Call.Bat"] = Bat, ["Call.Bird"] = Songbird, ["Call.Crow"] = Cries.Crow, ["Call.Chick"] = Chick, ["Call.Duckling"] = Cries.Duckling,
        ["Call.Crab"] = Crab, ["Call.Octopus"] = Cries.Octopus, ["Call.Jellyfish"] = Jellyfish, ["Call.Dolphin"] = Dolphin, ["Call.Whale"] = Cries.Whale, ["Call.Seahorse"] = Seahorse,
        ["Call.Frog"] = Frog, ["Call.TreeFrog"] = TreeFrog, ["Call.Snake"] = Snake, ["Call.Bee"] = Bee, ["Call.Ladybird"] = Ladybird,

        // Woods, house, desert, and long ago
        ["Call.Deer"] = Cries.Deer, ["Call.Bear"] = Cries.Bear, ["Call.Armadillo"] = Cries.Armadillo, ["Call.Cat"] = Cries.Cat, ["Call.Poodle"] = Cries.Poodle, ["Call.Horse"] = Cries.Horse,
        ["Call.Camel"] = Cries.Camel, ["Call.FoxCub"] = Cries.FoxCub, ["Call.Koala"] = Cries.Koala, ["Call.Triceratops"] = Cries.Triceratops, ["Call.Stegosaur"] = Cries.Stegosaur,
        ["Call.Diplodocus"] = Cries.Diplodocus, ["Call.Tiger"] = Tiger, ["Call.Tyrannosaur"] = Tyrannosaur, ["Call.Mammoth"] = Mammoth,

        // A flea market, where all that is for sale shows what it can do
        ["Call.Bull"] = Cries.Bull, ["Call.Dog"] = Cries.Dog, ["Call.Lion"] = Lion, ["Call.Pig"] = Pig,
        ["Guitar"] = () => Notes(1.6, "ukulele", 0.028, 52, 59, 64, 68, 71, 76), ["Xylophone"] = () => Notes(1.1, "marimba", 0.055, 84, 83, 81, 79, 77, 76, 74, 72, 84),
        ["Piano"] = () => Mix(1.7, [.. new[] { (0, 48), (0, 60), (0.16, 64), (0.32, 67), (0.48, 72), (0.48, 76) }.SelectMany(n => new[] { (n.Item1, Note("musicbox", n.Item2, 0.8)), (n.Item1, Quiet(Note("bass", n.Item2, 0.6), 0.5)) })]),
        ["Violin"] = () => Mix(1.1, (0, Brass(584, 590, 0.26, 0.4)), (0.24, Brass(784, 790, 0.18, 0.4)), (0.4, Brass(874, 882, 0.55, 0.45))),
        ["Tambourine"] = () => Mix(0.9, [(0, Knock(430, 0.06)), (0.34, Knock(430, 0.05)), .. Enumerable.Range(0, 9).Select(i => (0.01 + i * 0.05, Bell(101 + i * 5 % 7, 0.22)))]),
        ["VacuumCleaner"] = () => Mix(1.3, (0, Slide(80, 300, 0.34, 0.5, 8)), (0.32, Slide(300, 290, 0.7, 0.5, 8)), (0, Air(700, 2600, 0.5, 0.5)), (0.4, Air(2600, 2000, 0.8, 0.6))),

        // It rains parcels: one comes down from far above, one sleeps soundly, and all of them are waiting
        ["BoxFalls"] = () => Mix(2.6, (0, Quiet(Slide(1300, 520, 2.3, 0.4, 3), 0.5)), (0.1, Air(2600, 700, 2.2, 0.12))),
        ["Snore"] = () => Mix(3, (0, Air(500, 1100, 1.3, 0.45)), (0.05, Slide(95, 135, 1.2, 0.45, 9)), (1.6, Air(2400, 1200, 0.9, 0.3)), (1.62, Quiet(Slide(760, 480, 0.8, 0.3, 2), 0.5))),
        ["BoxesWait"] = () => Mix(6, [.. new[] { 72, 79, 76, 84, 74, 81, 79, 88 }.Select((key, i) => (0.1 + i * 0.7, Quiet(Note("musicbox", key, 0.7), 0.35)))]),

        // A cloud as small as a pillow
        ["Giggle.1"] = () => Cries.Giggle(1), ["Giggle.2"] = () => Cries.Giggle(1.12), ["Giggle.3"] = () => Cries.Giggle(1.26),

        // Paint, light on a lake, and a camera
        ["PaintHum"] = PaintHum, ["PaintTouch.1"] = () => PaintTouch(1), ["PaintTouch.2"] = () => PaintTouch(1.14), ["PaintTouch.3"] = () => PaintTouch(0.9), ["PaintBlob"] = () => PaintBlob(1),
        ["PaintLift"] = () => Mix(0.2, (0, Air(2200, 1200, 0.08, 0.4)), (0.02, Slide(500, 760, 0.05, 0.3))), ["Shutter"] = Shutter,
        ["Coo.1"] = () => Coo(1), ["Coo.2"] = () => Coo(1.12), ["Coo.3"] = () => Coo(0.9), ["Squish"] = () => Mix(0.5, (0, Air(700, 1500, 0.12, 0.7)), (0.05, Slide(260, 130, 0.1, 0.5, 4)), (0.16, Air(1700, 600, 0.2, 0.5)), (0.2, Slide(180, 420, 0.1, 0.4))),
        ["LightHum"] = LightHum, ["LightTouch.1"] = () => LightTouch(72), ["LightTouch.2"] = () => LightTouch(76), ["LightTouch.3"] = () => LightTouch(79), ["LightDrop"] = () => Mix(1, (0, Slide(700, 1700, 0.05, 0.3)), (0.02, Quiet(Note("musicbox", 84, 0.7), 0.6))),

        // Magic and praise
        ["Sparkle"] = () => Notes(1.3, "bells", 0.045, 84, 88, 91, 96, 100, 103),
        ["Star.1"] = () => Star(72), ["Star.2"] = () => Star(74), ["Star.3"] = () => Star(76), ["Star.4"] = () => Star(79),
        ["Star.5"] = () => Star(81), ["Star.6"] = () => Star(84), ["Star.7"] = () => Star(86), ["Star.8"] = () => Star(88),
        ["Right"] = () => Notes(0.9, "marimba", 0.09, 72, 76, 79, 84),
        ["Wrong"] = () => Mix(0.5, (0, Note("marimba", 65, 0.2)), (0.14, Note("marimba", 61, 0.3))),
        ["Win"] = () => Mix(2.2, (0, Note("marimba", 67, 0.2)), (0.12, Note("marimba", 72, 0.2)), (0.24, Note("marimba", 76, 0.2)), (0.42, Note("marimba", 74, 0.2)), (0.54, Note("marimba", 79, 0.3)),
            (0.54, Note("bells", 84, 1)), (0.54, Note("bells", 88, 1)), (0.6, Note("bells", 91, 1)), (0.54, Note("accordion", 60, 0.9)), (0.54, Note("accordion", 64, 0.9)), (0.54, Note("accordion", 67, 0.9))),
        ["FXUnique_VictoryScreen_applause_children"] = Applause,
        ["Hint"] = () => Notes(0.8, "musicbox", 0.12, 79, 84),
        ["Flower.1"] = () => Flower(72), ["Flower.2"] = () => Flower(76), ["Flower.3"] = () => Flower(79), ["Flower.4"] = () => Flower(81), ["Flower.5"] = () => Flower(84),
        ["Music.Transition.1"] = () => Mix(2.4, [(0, Air(300, 3800, 0.7, 0.6)), (0.6, Air(3600, 400, 1.1, 0.5)), .. Enumerable.Range(0, 14).Select(i => (0.1 + i * 0.07, Quiet(Note("musicbox", new[] { 60, 62, 64, 67, 69 }[i % 5] + 12 * (i / 5), 0.6), 0.5)))]),
    };

    /// <summary>Two dozen small pairs of hands, each at its own pace. They begin and stop one after another.</summary>
    static Wave Applause()
    {
        var chance = new Random(3);
        var claps = new List<(double, float[])>();
        for (var child = 0; child < 24; child++)
        {
            var (pace, high, loud) = (0.19 + chance.NextDouble() * 0.1, 0.8 + chance.NextDouble() * 0.6, 0.16 + chance.NextDouble() * 0.2);
            for (var at = chance.NextDouble() * 0.5; at < 2.6 + chance.NextDouble() * 1.2; at += pace * (0.9 + chance.NextDouble() * 0.2))
                claps.Add((at, Air(2300 * high, 1100 * high, 0.03, loud * Math.Min(1, (4 - at) / 1.6))));
        }
        foreach (var (at, from) in new[] { (0.25, 620), (0.42, 760), (0.6, 690) }) claps.Add((at, Slide(from, from * 1.7, 0.34, 0.07, 3)));
        return Mix(4.1, [.. claps]);
    }

    static Wave Pop(double up) => Mix(0.16, (0, Slide(330 * up, 820 * up, 0.045, 0.8)), (0, Air(2400, 3600, 0.015, 0.3)));
    static Wave IceGlide(double up) => Mix(0.9, (0, Air(2600 * up, 5600 * up, 0.16, 0.6)), (0.12, Air(5400 * up, 3000 * up, 0.62, 0.45)), (0.02, Quiet(Bell((int)(90 * Math.Sqrt(up)), 0.5), 0.12)), (0.1, Slide(1500 * up, 2100 * up, 0.4, 0.07, 2)));
    static Wave Cheese(int key) => Mix(0.6, (0, Slide(330, 820, 0.045, 0.6)), (0.02, Quiet(Note("marimba", key, 0.4), 0.9)));
    /// <summary>A mouse is glad: a short slide up to each of these notes.</summary>
    static Wave Cheep(params int[] keys) => Mix(0.2 + 0.1 * keys.Length, [.. keys.Select((key, i) => (i * 0.1, Slide(330 * Math.Pow(2, (key - 64) / 12.0), 440 * Math.Pow(2, (key - 69) / 12.0) * 2, 0.075, 0.35, 2)))]);
    static Wave Step(double up) => Mix(0.16, (0, Slide(170 * up, 85 * up, 0.06, 0.7)), (0, Air(1500 * up, 500, 0.045, 0.3)));
    static Wave Drum(double up) => Mix(0.5, (0, Slide(210 * up, 98 * up, 0.24, 1)), (0, Air(1700, 500, 0.035, 0.5)), (0, Knock(330 * up, 0.06)), (0.05, Quiet(Slide(330 * up, 290 * up, 0.12, 0.4), 0.4)));
    static Wave Clap(double up) => Mix(0.2, (0, Air(1500 * up, 1100 * up, 0.012, 0.9)), (0.011, Air(1800 * up, 1200 * up, 0.012, 0.8)), (0.022, Air(1500 * up, 800 * up, 0.07, 1.2)), (0.02, Slide(420 * up, 300 * up, 0.03, 0.3)));
    static Wave Star(int key) => Mix(1.1, (0, Slide(600, 1300, 0.04, 0.3)), (0.01, Note("bells", key + 12, 0.8)), (0.01, Quiet(Note("marimba", key, 0.4), 0.7)));
    static Wave LeafJump(double up) => Mix(0.4, (0, Slide(210 * up, 520 * up, 0.16, 0.55)), (0.01, Air(2400, 3900, 0.07, 0.22)), (0.13, Slide(500 * up, 640 * up, 0.12, 0.16)));

    static Wave Flower(int key) => Mix(0.9, (0, Quiet(Note("flute", key, 0.32), 0.8)), (0.06, Quiet(Note("musicbox", key + 12, 0.6), 0.5)));

    /// <summary>A throat that opens from "o" to "a" and closes again: overtones grow where the mouth rings.</summary>
    static Wave Hiccup(double high) =>
        Mix(0.4, (0, Air(700 * high, 2400 * high, 0.05, 0.5)), (0.03, Slide(330 * high, 1080 * high, 0.075, 0.9, 3)), (0.105, Knock(640 * high, 0.05)), (0.11, Quiet(Slide(900 * high, 620 * high, 0.06, 0.3), 0.5)));

    /// <summary>Three pipes in one, and the steam that leaves them.</summary>
    static (double, float[])[] Steam(double at, double length) =>
        [(at, Quiet(Note("flute", 77, length), 0.8)), (at + 0.01, Quiet(Note("flute", 81, length), 0.7)), (at + 0.02, Quiet(Note("flute", 84, length), 0.6)), (at, Air(3400, 2600, length, 0.3))];
    static Wave Toot(int key) => Mix(0.75, (0, Quiet(Note("accordion", key, 0.45), 0.9)), (0, Quiet(Note("clarinet", key + 12, 0.45), 0.4)), (0, Air(900, 500, 0.5, 0.25)));

    static Wave Croak(int key)
    {
        var voice = new float[(int)(0.62 * Rate)];
        var pitch = 440 * Math.Pow(2, (key - 69) / 12.0);
        double phase = 0;
        for (var i = 0; i < voice.Length; i++)
        {
            var t = (double)i / Rate;
            phase += Math.Tau * pitch * (1 - 0.12 * Math.Exp(-t * 45) + 0.006 * Math.Sin(Math.Tau * 6 * t)) / Rate;
            var open = Math.Sin(Math.PI * Math.Min(1, t / 0.55));
            var (first, second, sum) = (380 + 420 * open, 780 + 480 * open, 0.0);
            for (var n = 1; n * pitch < 3200; n++)
            {
                var f = n * pitch;
                var ring = 1 / (1 + Math.Pow((f - first) / 130, 2)) + 0.6 / (1 + Math.Pow((f - second) / 160, 2)) + 0.12 / (1 + Math.Pow((f - 2500) / 300, 2)) + 0.06;
                sum += Math.Sin(phase * n) * ring / Math.Sqrt(n);
            }
            voice[i] = (float)(sum * 0.4 * Math.Pow(open, 0.5));
        }
        return Mix(0.8, (0, Instruments.Ends(voice, 0.012, 0.12)));
    }

    /// <summary>A second of little explosions in a tin can, each a soft thump with a ring of its own.</summary>
    /// <param name="light">With less of the deep tones, which small loudspeakers hardly play.</param>
    static Wave Motor(int beats, int tone, double loud, bool light = false)
    {
        var voice = new float[Rate];
        var chance = new Random(5);
        var strengths = Enumerable.Range(0, beats).Select(i => 0.85 + 0.15 * (i % 3 == 0 ? 1 : 0) + chance.NextDouble() * 0.06).ToArray();
        for (var i = 0; i < voice.Length; i++)
        {
            var t = (double)i / Rate;
            var beat = t * beats % 1;
            var thump = strengths[(int)(t * beats)] * Math.Exp(-beat * 4) * Math.Min(1, beat * 14);
            // Whole waves in each second, so that the end meets the beginning.
            // The high ones sound with each beat only: that is the rattle of the tin.
            double hum = 0, rattle = 0;
            for (var n = 1; n <= 6; n++) hum += Math.Sin(Math.Tau * tone * n * t + n) / (n * 0.7 + 0.3) * (light ? Math.Min(1, n / 4.0) : 1);
            for (var n = 7; n <= 22; n++) rattle += Math.Sin(Math.Tau * tone * n * t + n * n) / n;
            voice[i] = (float)(hum * (0.25 + thump * 0.75) * 0.3 + rattle * thump * thump * 0.5);
        }
        var wave = new Wave(1);
        wave.Add(voice, 0, loop: true);
        return wave.InRoom(0.1, 0.4, loop: true).Level(loud);
    }

    /// <summary>A truck comes down on its springs: a deep bump, tin and wood after it.</summary>
    static Wave Rattle(double up) => Mix(0.6, (0, Slide(150 * up, 52 * up, 0.18, 1)), (0, Air(1300, 300, 0.12, 0.6)), (0.03, Knock(310 * up, 0.07)), (0.07, Quiet(Knock(690 * up, 0.04), 0.5)),
        (0.12, Quiet(Knock(540 * up, 0.05), 0.4)), (0.18, Quiet(Knock(760 * up, 0.03), 0.25)), (0.05, Quiet(Note("musicbox", 88, 0.2), 0.12)));

    static Wave Fizz(double up) => Mix(1.1, (0, Slide(260 * up, 900 * up, 0.05, 0.9)), (0.03, Air(5200, 7600, 0.75, 0.5)), (0.05, Slide(300 * up, 1250 * up, 0.55, 0.45, 2)),
        (0.2, Quiet(Note("musicbox", 79 + (int)(up * 8), 0.3), 0.3)));

    /// <summary>A short flight, then metal on metal.</summary>
    static Wave Clank(int key, double up, params (double, float[])[] more) => Mix(1.1, [(0, Air(600, 2600, 0.2, 0.4)), (0.2, Slide(170 * up, 66 * up, 0.16, 0.9)), (0.2, Knock(430 * up, 0.08)),
        (0.2, Quiet(Knock(1170 * up, 0.05), 0.5)), (0.2, Bell(key, 0.45)), (0.2, Bell(key + 12, 0.3)), .. more]);

    /// <summary>A spanner that is struck.</summary>
    static Wave Clink(int key) => Mix(1.4, (0, Knock(2100, 0.015)), (0, Bell(key, 0.8)), (0.003, Bell(key + 19, 0.25)));

    /// <summary>Teeth of a ratchet, one after the other. With a growth above 1 they get slower.</summary>
    static IEnumerable<(double At, float[] Voice)> Ticks(int count, double apart, double growth)
    {
        var at = 0.0;
        for (var i = 0; i < count; i++, at += apart, apart *= growth)
            yield return (at, Quiet(Knock(i % 2 == 0 ? 1500 : 1320, 0.012), 0.6 - 0.3 * i / count));
    }

    static float[] Reeds(double length, params int[] keys)
    {
        var chord = keys.Select(key => Note("accordion", key, length)).ToList();
        return [.. Enumerable.Range(0, chord.Max(n => n.Length)).Select(i => chord.Sum(n => i < n.Length ? n[i] : 0) * 0.5f)];
    }

    /// <summary>Two short toots.</summary>
    static Wave Honk(int low, int high) => Mix(0.6, [.. new[] { 0, 0.17 }.SelectMany(at => new[] { low, high }.Select(key => (at, Quiet(Note("clarinet", key, at == 0 ? 0.1 : 0.2), 0.8))))]);

    /// <summary>One bite: crumbs that break one after the other, and wet cheeks.</summary>
    static Wave Munch(double up) => Mix(0.26, [(0, Slide(240 * up, 120 * up, 0.07, 0.7)), (0.05, Slide(300 * up, 520 * up, 0.05, 0.25)),
        .. Enumerable.Range(0, 6).Select(i => (i * 0.013, Quiet(Air((1500 + i * 7 % 5 * 420) * up, (900 + i * 3 % 4 * 300) * up, 0.028, 1.1), 1 - i * 0.1)))]);

    /// <summary>A low throat that flutters, goes up a little and ends with the lips.</summary>
    static Wave Burp()
    {
        var (voice, chance) = (new float[(int)(0.55 * Rate)], new Random(8));
        double phase = 0, flutter = 0;
        for (var i = 0; i < voice.Length; i++)
        {
            var t = i / (double)voice.Length;
            if (i % 90 == 0) flutter = chance.NextDouble() * 0.16;
            phase += Math.Tau * (68 + 26 * Math.Sin(Math.PI * t) + 60 * flutter) / Rate;
            var (first, sum) = (330 + 260 * Math.Sin(Math.PI * Math.Pow(t, 0.7)), 0.0);
            for (var n = 1; n < 26; n++)
            {
                var f = n * 80.0;
                sum += Math.Sin(phase * n) * (1 / (1 + Math.Pow((f - first) / 110, 2)) + 0.45 / (1 + Math.Pow((f - first * 2.3) / 180, 2)) + 0.05);
            }
            voice[i] = (float)(sum * 0.35 * Math.Pow(Math.Sin(Math.PI * Math.Pow(t, 0.5)), 0.6));
        }
        return Mix(0.75, (0, Instruments.Ends(voice, 0.01, 0.05)), (0.54, Slide(210, 420, 0.05, 0.4)));
    }

    static Wave Boing(double pitch, double length) => Mix(length, (0, Spring(pitch, length)));

    static float[] Spring(double pitch, double length)
    {
        var spring = new float[(int)(length * Rate)];
        double phase = 0;
        for (var i = 0; i < spring.Length; i++)
        {
            var t = (double)i / Rate;
            var sway = Math.Sin(Math.Tau * (7 + 9 * t / length) * t) * Math.Exp(-t * 3 / length);
            phase += Math.Tau * pitch * (1 + 0.9 * t / length + 0.28 * sway) / Rate;
            spring[i] = (float)((Math.Sin(phase) + 0.3 * Math.Sin(2 * phase) + 0.15 * Math.Sin(3 * phase)) * Math.Exp(-t * 4.2 / length) * 0.7);
        }
        return Instruments.Ends(spring, 0.004, 0.04);
    }

    // ---- what recipes are made of ----

    static Wave Pane(int key) => Mix(0.55, (0, Quiet(Bell(key, 0.45), 0.8)), (0, Air(3000, 5200, 0.03, 0.25)));

    static Wave Mix(double seconds, params (double At, float[] Voice)[] parts)
    {
        var wave = new Wave(seconds);
        foreach (var (at, voice) in parts) wave.Add(voice, at);
        return wave.InRoom(0.12, 0.6).Level(0.7);
    }

    static Wave Notes(double seconds, string instrument, double apart, params int[] keys) =>
        Mix(seconds, [.. keys.Select((key, i) => (i * apart, Note(instrument, key, 0.5)))]);

    static float[] Note(string instrument, int key, double length) => Instruments.All[instrument](440 * Math.Pow(2, (key - 69) / 12.0), length, new Random(key));
    static float[] Bell(int key, double level) => Quiet(Note("bells", key, 0.4), level);
    static float[] Quiet(float[] voice, double level) => Array.ConvertAll(voice, s => (float)(s * level));

    /// <summary>A round tone that slides from one pitch to another.</summary>
    static float[] Slide(double from, double to, double length, double level, int overtones = 1)
    {
        var voice = new float[(int)((length + 0.02) * Rate)];
        double phase = 0;
        for (var i = 0; i < voice.Length; i++)
        {
            var t = Math.Min(1, i / (length * Rate));
            phase += Math.Tau * from * Math.Pow(to / from, t) / Rate;
            var sum = 0.0;
            for (var n = 1; n <= overtones; n++) sum += Math.Sin(phase * n) / (n * n);
            voice[i] = (float)(sum * level * Math.Pow(1 - t * 0.85, 1.3));
        }
        return Instruments.Ends(voice, 0.003, Math.Min(0.03, length / 2));
    }

    /// <summary>Breath: noise around a pitch that moves, swelling and fading.</summary>
    static float[] Air(double from, double to, double length, double level)
    {
        var (voice, chance) = (new float[(int)(length * Rate)], new Random(3));
        double low = 0, band = 0;
        for (var i = 0; i < voice.Length; i++)
        {
            var t = i / (double)voice.Length;
            var f = 2 * Math.Sin(Math.PI * from * Math.Pow(to / from, t) / Rate);
            low += f * band;
            band += f * (chance.NextDouble() * 2 - 1 - low - 0.7 * band);
            voice[i] = (float)(band * Math.Sin(Math.PI * Math.Pow(t, 0.6)) * level);
        }
        return voice;
    }

    static float[] Knock(double pitch, double length)
    {
        var voice = new float[(int)(length * 2 * Rate)];
        for (var i = 0; i < voice.Length; i++) voice[i] = (float)(Math.Sin(Math.Tau * pitch * i / Rate) * Math.Exp(-4.6 * i / (length * Rate)) * 0.8);
        return Instruments.Ends(voice, 0.0005, 0.005);
    }
}
