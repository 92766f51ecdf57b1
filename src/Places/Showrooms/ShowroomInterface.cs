/*
 * Builds the cabin from back to front, as later pictures cover earlier ones: wall, window, jar and
 * shelf, then the desk with its controls. Window comes first among the parts because it returns
 * the ToyFlight, to which the jar, the drum, the plates and the buttons are then wired. The
 * controls don't know one another; they reach the flight through their events. The switches are
 * the exception and work the lamps directly.
 */
namespace Places.Showrooms;

/// <summary>
/// The control desk of a toy spaceship: every part of the interface changes something in the flight that is seen through the window.
/// Places are pixels on a screen of 1920 x 1080, counted from its lower left corner.
/// </summary>
public sealed class ShowroomInterface : Scene
{
    /// <summary>
    /// Lamps and Notes belong together by index: Switches takes Notes[i] for each lamp, so a fifth
    /// lamp needs a fifth note.
    /// </summary>
    static readonly (Color Lit, Color Dark)[] Lamps =
    [
        (Color.Of("#FF4A55"), Color.Of("#A8294A")), (Color.Of("#FFD62E"), Color.Of("#D0801C")),
        (Color.Of("#5BF07E"), Color.Of("#23875A")), (Color.Of("#45C8FF"), Color.Of("#2A62B4")),
    ];
    static readonly string[] Notes = [Sounds.Star_1, Sounds.Star_3, Sounds.Star_5, Sounds.Star_8];
    static readonly string[] Passengers = [Pictures.DeskMouse, Pictures.DeskBlob, Pictures.DeskChick];
    /// <summary>
    /// The order counts: the drum goes through all of them, but the first three also serve as
    /// pictures of the destinations.
    /// </summary>
    static readonly string[] Things =
    [
        Pictures.FlyingDonut, Pictures.FlyingRingPlanet, Pictures.FlyingMoon, Pictures.FlyingComet,
        Pictures.FlyingTeapot, Pictures.FlyingIce, Pictures.FlyingMelon, Pictures.FlyingFish,
    ];
    /// <summary>
    /// Sixty names, grouped by their first half: 0 is Bimbola, 1 is Bimrino, 10 is Lumobola.
    /// </summary>
    static readonly string[] Destinations =
        [.. from first in new[] { "Bim", "Lumo", "Zop", "Tutti", "Plim", "Kiki" } from last in new[] { "bola", "rino", "lulu", "topia", "moon", "star", "pop", "mari", "zelle", "dor" } select first + last];

    static readonly Color Ink = Color.Of("#6B3A1E");
    /// <summary>
    /// A property and not a field, so that the font is looked up at each use while the scene is
    /// being built, and not once when the class is initialised.
    /// </summary>
    static TextStyle Letters => new() { Size = 52, Font = Media.Find<Font>(Fonts.Title) };

    public override IReadOnlyList<string> MediaFolders => ["Showrooms/ShowroomInterface", "Shared", "Pictures/Buttons", "Pictures/Frames", "Fonts", "Sounds"];

    public override void Build()
    {
        Put("Camera").Add<Camera>(c => c.Color = Color.Of("#EB6F7C"));
        var canvas = Put("Cabin");
        canvas.Add<Canvas>(c => c.Fit = CanvasFit.Expand);
        // The wall reaches 320 pixels beyond the canvas on the left and right.
        canvas.AddImage(Pictures.DeskWall).Box.Cover(-320, 0, -320, 0);
        var cabin = Put("Inside", canvas);
        cabin.Add<Box>(b =>
        {
            // Anchored at the lower middle of the canvas, with the pivot in its own lower left
            // corner and moved left by half its width. So the cabin stays centred on a wider
            // screen, while its children can count pixels from its corner.
            b.AnchorMin = new(0.5f, 0);
            b.AnchorMax = new(0.5f, 0);
            b.Pivot = default;
            b.Anchored = new(-960, 0);
            b.Size = new(1920, 1080);
        });

        var flight = Window(cabin);
        cabin.AddImage(Pictures.DeskWindow, 960, 745);
        Jar(cabin, flight);
        Shelf(cabin);

        cabin.AddImage(Pictures.DeskTop, 960, 235);
        Switches(cabin);
        Wheel(cabin, flight);
        Plates(cabin, flight);
        Buttons(cabin, flight);

        Put("Music").AddMusic(Sounds.Music_GameCalm_2, 0.35f);
    }

    /// <summary>
    /// Builds the view from back to front: space, stars, destination, flying things, rocket. The
    /// mask cuts all of it to the shape of the pane. ToyFlight is added last because it is handed
    /// the finished pieces, and it is returned for the controls.
    /// </summary>
    ToyFlight Window(SceneObject cabin)
    {
        var pane = cabin.AddImage(Pictures.DeskPane, 960, 745).Object;
        pane.Add<Mask>();
        pane.AddImage(Pictures.DeskSpace);
        var stars = Put("Stars", pane).Add<StarStream>();
        var goal = Put("Destination", pane);
        var things = Put("Things", pane);
        var rocket = Put("Rocket", pane);
        rocket.LocalPosition = new(0, -40, 0);
        rocket.Add<Breathing>(b => (b.Float, b.Rock, b.Depth, b.Seconds) = (16, 2.5f, 0, 4));
        var flame = rocket.AddImage(Pictures.DeskFlame, -262, 0);
        // With the pivot at its right edge the flame stays attached to the rocket and can only
        // grow to the left.
        flame.Box.Pivot = new(1, 0.5f);
        rocket.AddImage(Pictures.DeskRocket);
        for (var i = 0; i < Passengers.Length; i++)
        {
            var seat = Put($"Seat {i + 1}", rocket);
            // The clear picture gives the seat a box of 150 pixels without showing anything. The
            // seats are 132 apart, at -152, -20 and 112.
            seat.Add<Image>(s => { s.Tint = Color.Clear; s.Box.Size = new(150); });
            seat.LocalPosition = new(-152 + i * 132, 19, 0);
            seat.Add<Seat>();
            seat.AddImage(Pictures.DeskPorthole);
        }
        var name = rocket.AddLabel("", Letters with { Size = 46 }, Color.Of("#C32A4A"), -20, -74, 330, 60);
        rocket.Add<Speaker>();
        return rocket.Add<ToyFlight>(f =>
        {
            f.Stars = stars;
            f.Flame = flame.Object;
            f.Goal = goal;
            f.Things = things;
            f.Plate = name;
        });
    }

    /// <summary>A duck that floats on the juice is the handle. Pulling it up fills the jar.</summary>
    void Jar(SceneObject cabin, ToyFlight flight)
    {
        var jar = Put("Jar", cabin);
        jar.LocalPosition = new(176, 690, 0);
        jar.LocalScale = new(1.2f, 1.2f, 1);
        jar.AddImage(Pictures.DeskJar);
        // The juice comes after the jar, the duck after the juice, and the glass last, so that the
        // duck seems to swim inside.
        var juice = jar.AddImage(Pictures.DeskJuice, 0, -64);
        juice.FillWay = FillWay.ToTop;

        var slider = Put("Juice", jar);
        // An unseen area at the place of the juice carries the slider, so the whole height of the
        // juice is its track.
        slider.Add<Image>(i => { i.Tint = Color.Clear; i.Box.Size = new(230, 294); });
        slider.LocalPosition = new(0, -64, 0);
        var duck = slider.AddImage(Pictures.DeskDuck, size: 0.62f).Object;
        // The pivot lies at three tenths of the height, so that part of the duck dips below the
        // level of the juice.
        duck.Get<Box>()!.Pivot = new(0.5f, 0.3f);
        duck.Add<Breathing>(b => (b.Float, b.Rock, b.Seconds) = (3, 7, 1.6f));
        jar.AddImage(Pictures.DeskGlass);
        var control = slider.Add<Slider>(s =>
        {
            (s.Upright, s.Handle, s.Filled) = (true, duck.Get<Box>(), juice);
            s.Changed += v => flight.Fuel = v;
        });
        // Set after the handler is attached, so that the starting level can reach the flight too.
        control.Value = 0.45f;
    }

    void Shelf(SceneObject cabin)
    {
        cabin.AddImage(Pictures.DeskShelf, 1750, 700);
        for (var i = 0; i < Passengers.Length; i++)
        {
            var who = cabin.AddImage(Passengers[i], 1750, 872 - i * 165);
            who.TakesTouches = true;
            // The voices get deeper from top to bottom: 1.3, 1.05, 0.8.
            who.Object.Add<Speaker>(v => v.Pitch = 1.3f - i * 0.25f);
            who.Object.Add<Passenger>();
        }
    }

    /// <summary>
    /// Makes each lamp together with its switch. The lamp is declared inside the loop, so each
    /// handler keeps its own; declared outside, all switches would work the last one.
    /// </summary>
    void Switches(SceneObject cabin)
    {
        for (var i = 0; i < Lamps.Length; i++)
        {
            var lamp = Put($"Lamp {i + 1}", cabin);
            // The lamps hang from just above the upper edge of 1080, at 540, 820, 1100 and 1380
            // across.
            lamp.LocalPosition = new(540 + i * 280, 1086, 0);
            lamp.Add<Speaker>();
            lamp.Add<CabinLamp>(l => (l.Lit, l.Dark, l.Note) = (Lamps[i].Lit, Lamps[i].Dark, Notes[i]));
            lamp.AddImage(Pictures.DeskLamp, 0, -76, 0.8f);

            var ring = cabin.AddImage(Pictures.DeskSwitch, 126 + i * 142, 146);
            (ring.TakesTouches, ring.Object.Name) = (true, $"Switch {i + 1}");
            ring.Object.Add<LitDome>(d => (d.Lit, d.Dark) = Lamps[i]);
            ring.Object.Add<Toggle>(t => t.Changed += on => lamp.Get<CabinLamp>()!.On(on));
        }
    }

    /// <summary>Four hundred things on a drum. A tap on one of them throws it out of the window.</summary>
    void Wheel(SceneObject cabin, ToyFlight flight)
    {
        var drum = cabin.AddImage(Pictures.DeskDrum, 956, 146);
        drum.TakesTouches = true;
        drum.Object.Add<Crop>();
        // Anchor and pivot sit at the left middle, so the row starts at the left end of the drum
        // and extends to the right.
        var row = Put("Row", drum.Object).Add<Box>(b => (b.AnchorMin, b.AnchorMax, b.Pivot) = (new(0, 0.5f), new(0, 0.5f), new(0, 0.5f)));
        drum.Object.Add<ScrollView>(s => s.Content = row);
        drum.Object.Add<CellList>(l =>
        {
            (l.Count, l.CellSize, l.Inset) = (400, 180, 10);
            l.Make = () =>
            {
                var cell = Put("Thing");
                cell.Add<Image>(i => (i.Box.Size, i.KeepsShape) = (new(150, 160), true));
                // The handler reads the picture from the button that was clicked and not from a
                // remembered number. So it stays right when the same cell is filled with another
                // thing.
                cell.Add<Button>(b => b.Clicked += button => flight.LetFly(button.Object.Get<Image>()!));
                return cell;
            };
            // The eight pictures repeat: cell 13 shows Things[5], the ice.
            l.Fill = (cell, i) => cell.Get<Image>()!.Picture = Media.Find<Picture>(Things[i % Things.Length]);
        });
        // The rim comes after the cells and lies over them.
        cabin.AddImage(Pictures.DeskDrumRim, 956, 146);
    }

    void Plates(SceneObject cabin, ToyFlight flight)
    {
        var plate = Plate("Name", cabin, 716);
        var text = Text(plate, Ink);
        var hint = Text(plate, Ink.Fade(0.4f));
        hint.Text = "Your name";
        // The name is set once label, hint and handler are in place, so that it can reach the
        // plate on the rocket as well.
        plate.Add<TextField>(f =>
        {
            (f.Label, f.Hint, f.Longest) = (text, hint.Object, 14);
            f.Changed += name => flight.Plate.Text = name;
        }).Text = "Wuzo 1";

        var where = Plate("Where to", cabin, 1196);
        var goal = Text(where, Ink);
        // Replaces the margins that Text has set. The right one grows from 36 to 96, which keeps
        // long names clear of the arrow.
        goal.Box.Cover(36, 12, 96, 18);
        where.AddImage(Pictures.ButtonDown, 168, 4, 0.5f);
        where.Add<DropDown>(d =>
        {
            d.Options = Destinations;
            d.Label = goal;
            d.RowHeight = 100;
            d.Rows = 5;
            d.Paper = Media.Find<Picture>(Pictures.Panel);
            // Sixty names share three pictures: destination 4 gets Things[1], the ringed planet.
            d.Changed += i => flight.Head(Media.Find<Picture>(Things[i % 3])!, i);
        }).Selected = 1;
    }

    /// <summary>
    /// The sliced filling lets the plate take the size of 450 x 112 without distorting its border.
    /// It takes touches because the text field and the drop-down are added to this same object.
    /// </summary>
    SceneObject Plate(string name, SceneObject cabin, float x)
    {
        var plate = cabin.AddImage(Pictures.DeskPlate, x, 350);
        (plate.TakesTouches, plate.Filling, plate.Box.Size, plate.Object.Name) = (true, Filling.Sliced, new(450, 112), name);
        return plate.Object;
    }

    Label Text(SceneObject plate, Color tint) => Put("Text", plate).Add<Label>(l => { (l.Style, l.Tint, l.Fits) = (Letters, tint, true); l.Box.Cover(36, 12, 36, 18); });

    void Buttons(SceneObject cabin, ToyFlight flight)
    {
        var launch = cabin.AddImage(Pictures.DeskGaugeBed, 1440, 148).Object;
        launch.Name = "Launch";
        launch.Get<Image>()!.TakesTouches = true;
        // The gauge lies between its bed and the launch picture and starts empty. It is handed to
        // Launch at each click, along with the cabin.
        var gauge = launch.AddImage(Pictures.DeskGauge);
        (gauge.FillWay, gauge.Fill) = (FillWay.Clockwise, 0);
        launch.AddImage(Pictures.DeskLaunch);
        launch.Add<Button>(b => b.Clicked += _ => flight.Launch(gauge, cabin));

        cabin.AddButton(Pictures.ButtonStar, 1655, 146, flight.Sparkle, 0.9f);
        cabin.AddButton(Pictures.ButtonHeart, 1805, 146, flight.Cheer, 0.9f);
    }
}
