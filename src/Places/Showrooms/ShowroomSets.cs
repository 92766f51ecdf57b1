using Game.Application.Start;
using Game.Characters.Looks;

namespace Places.Showrooms;

/// <summary>
/// An album of all scenery: first whole places, then what stands in them, from near. It turns its pages by itself, but not while somebody plays with what they
/// show. A tap on the name turns them too. The guide's sheet is made of it:
/// <code>./stage strip ShowroomSets docs/sets.jpg --from 1.5 --every 2 --count 20 --columns 4 --wide 250</code>
/// </summary>
public sealed class ShowroomSets : Scene
{
    /// <summary>The part of the screen below the picture, for its name.</summary>
    const float Margin = 0.14f;

    static readonly SkyLook Day = SkyLook.Day with { SunSize = 0 };

    readonly List<Camera> pages = [];

    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Sets", .. Countryside.Folders, "Pictures/Faces"];

    public override void Build()
    {
        StandAlone.Put();
        var meadow = PutPlace("Outdoors.Land", Outdoors.Land);
        PutPlace("Outdoors.House", all => Outdoors.House(all, night: true), night: true);
        var nursery = PutPlace("Nursery", all =>
        {
            Nursery.Floor(all);
            Nursery.Wall(all, night: false);
        });
        PutPlace("Paper", all =>
        {
            WhiteSpace.Floor(new("Floor", all), night: false);
            WhiteSpace.Wall(all, night: false);
            // Somebody must stand there, or there is nearly nothing to see.
            Playmate.Create(new Zimble(), default, 1, all);
        });
        var countryside = Put("Countryside");
        Under(countryside, () => Page("Countryside", Countryside.Put()));
        var dawn = Put("Dawn");
        var eye = Whole("Dawn", dawn);
        Under(dawn, () => Dawn.PutLight(this, eye).Courage = 0.6f);
        Dawn.Put(dawn);
        var terrace = Put("Terrace");
        Under(terrace, () => Terrace.PutLight(this).Object.Add<SceneLightService>());
        Terrace.Put(terrace);
        Whole("Terrace", terrace);

        PutDarkness(Whole("DuskLight", terrace).Object);
        Near("ShySun", dawn, eye.FromView(new(0.32f, 0.75f, 45)) - new Vector3(0, 4, 0), 9, down: -6);
        // It doesn't see the trees before them.
        Near("Clouds", meadow, new(0, 0, 50), 22, down: -9.5f).Near = 30;
        Near("RoundTree", meadow, new(-4.7f, -0.2f, 9.5f), 4.4f, down: 9);
        Grass.Put(new("Grass", Near("Grass", meadow, new(0, 0, -2.2f), 0.7f).Object) { Position = default, Angles = default }, static (_, _) => -0.03f, 700);
        // Here nothing grows before them.
        var clearing = new Vector3(0, 0, -3);
        PutFlowers(PutThing("SingingFlower", meadow, clearing, 0.6f));
        var dandelions = PutThing("Dandelion", meadow, clearing, 0.55f);
        foreach (var (x, z) in new[] { (-0.24f, 0.05f), (0, -0.05f), (0.23f, 0.1f) }) new SceneObject("Dandelion", dandelions) { LocalPosition = new(x, -0.03f, z) }.Add<Dandelion>();
        PutButterflies(PutThing("Butterfly", dawn, new(-0.2f, 0, 1.4f), 0.8f));
        PutThing("Shovel", meadow, clearing, 0.75f, above: 0.28f).Add<Shovel>(s => s.Paint = "#FF7FA8");
        Terrace.Table(PutThing("Terrace.Table", terrace, new(0, -0.12f, 1), 1.25f, above: 0.12f, down: 6));
        Terrace.Flowers(PutThing("Terrace.Flowers", terrace, new(0, -0.12f, 1), 1.25f, above: 0.12f, down: 6));
        PutThing("PaperLamp", nursery, new(-4.1f, 1, 1), 1.3f, above: 0.6f, down: 2).Add<PaperLamp>();
        PutDrivers(Page("Driver", new SceneObject("Camera", countryside) { Position = new(0, -1.2f, -20) }.Add<Camera>(c => (c.Flat, c.FlatHeight) = (true, 4))).Object);

        foreach (var page in pages) (page.Object.Active, page.Object.Parent!.Active) = (false, false);
        var album = Put("Album");
        album.Add<Canvas>();
        album.Add<Album>(a => a.Pages = pages);
    }

    /// <summary>The lamp is off.</summary>
    static void PutDarkness(SceneObject page)
    {
        new SceneObject("Lamp", page) { Position = new(0.6f, 1.6f, 1.2f), Angles = default }.Add<PaperLamp>();
        page.Add<WhileShown>(w => (w.Begin, w.End) = (() => Switch(false), () => Switch(true)));

        static void Switch(bool on) => ServiceLocator.Resolve<SceneLightService>()?.SwitchLight(on);
    }

    /// <summary>The one in the middle sings.</summary>
    static void PutFlowers(SceneObject bed)
    {
        foreach (var (x, petal, deep, tall, tone) in new[] { (-0.32f, "#FF9EC0", "#F0628F", 0.2f, 1), (0, "#FFD45E", "#F5A32F", 0.26f, 3), (0.32f, "#8FD0F5", "#4A9FE0", 0.2f, 5) })
        {
            var flower = new SceneObject("Flower", bed) { LocalPosition = new(x, 0, 0) }.Add<SingingFlower>(f => (f.Petal, f.Deep, f.Tall, f.Tone) = (Color.Of(petal), Color.Of(deep), tall, tone));
            if (x == 0) bed.Add<WhileShown>(w => w.Begin = () => flower.After(0.5f, () => flower.OnPress(default)));
        }
    }

    static void PutButterflies(SceneObject air)
    {
        for (var i = 0; i < 3; i++)
        {
            var seat = new SceneObject("Seat", air) { LocalPosition = new(-0.35f + i * 0.35f, 0.4f + i % 2 * 0.12f, -0.1f) };
            new SceneObject("Butterfly", air).Add<Butterfly>(b => (b.Number, b.Seat) = (i, seat));
        }
    }

    /// <summary>They peek over bushes.</summary>
    static void PutDrivers(SceneObject page)
    {
        var (hedge, order) = (new SceneObject("Hedge", page) { Position = new(0, -1.2f, 0) }, 0);
        foreach (var (driver, x) in new[] { (Driver.Zimble, -2.5f), (Driver.Zuri, 0), (Driver.Vavo, 2.5f) })
        {
            driver.Sit(hedge, new(x, -0.8f), order);
            hedge.AddSprite(Pictures.Bush, x, -1.6f, order + 2);
            order += 3;
        }
    }

    SceneObject PutPlace(string name, Action<SceneObject> build, bool night = false)
    {
        var place = Put(name);
        Whole(name, place);
        new SceneObject("Sky", place).Add<Sky>(s => s.Look = night ? SkyLook.Night : Day);
        new SceneObject("Sun", place).Add<Light>(l => (l.Color, l.Object.Angles) = (night ? new(0.8f, 0.82f, 1.06f) : new(1.04f, 1, 0.94f), new(42, 34, 0)));
        if (night) new SceneObject("Room", place).Add<Light>(l => (l.Kind, l.Color) = (LightKind.Room, new(0.56f, 0.52f, 0.8f)));
        build(place);
        return place;
    }

    /// <summary>Takes what a set puts into the scene under the place to which it belongs.</summary>
    void Under(SceneObject place, Action put)
    {
        var before = Objects.Count;
        put();
        foreach (var thing in Objects.Skip(before).ToArray()) thing.MoveUnder(place);
    }

    /// <summary>What games and stories show of a place, and a little more.</summary>
    Camera Whole(string name, SceneObject place) =>
        Page(name, new SceneObject("Camera", place) { Position = new(0, 1.05f, -5.2f), Angles = new(1.5f, 0, 0) }.Add<Camera>(c => c.FieldOfView = 29));

    /// <param name="foot">What stands here is in the middle of the picture.</param>
    /// <param name="high">So many metres are seen.</param>
    /// <param name="down">How the camera looks, in degrees.</param>
    Camera Near(string name, SceneObject place, Vector3 foot, float high, float down = 17)
    {
        var eye = new SceneObject("Camera", place) { Angles = new(down, 0, 0) };
        eye.Position = foot + new Vector3(0, high * 0.42f, 0) - eye.Forward * high * 2.17f;
        return Page(name, eye.Add<Camera>(c => c.FieldOfView = 26));
    }

    /// <summary>A thing that is there only on its own page.</summary>
    SceneObject PutThing(string name, SceneObject place, Vector3 foot, float high, float above = 0, float down = 17) =>
        new(name, Near(name, place, foot, high, down).Object) { Position = foot + new Vector3(0, above, 0), Angles = default };

    Camera Page(string name, Camera eye)
    {
        (eye.Object.Name, eye.Backdrop, eye.View) = (name, Backdrop.Sky, new(0, Margin, 1, 1 - Margin));
        pages.Add(eye);
        return eye;
    }

    sealed class WhileShown : Component
    {
        public Action Begin { get; set; } = static () => { };
        public Action End { get; set; } = static () => { };

        public override void OnEnabled() => Begin();
        public override void OnDisabled() => End();
    }

    sealed class Album : Component
    {
        /// <summary>Seconds for a page, and for one that somebody has touched.</summary>
        const float Stays = 2, StaysTouched = 8;

        Label name = null!;
        int page = -1;
        double turns;

        public List<Camera> Pages { get; set; } = [];

        public override void OnWake()
        {
            const float high = 1080 * Margin, middle = (high - 1080) / 2;
            var strip = new SceneObject("Strip", Object) { LocalPosition = new(0, middle, 0) };
            strip.Add<Image>(i => (i.Tint, i.Box.Size) = (Color.Of("#FFF6E5"), new(4000, high)));
            strip.Add<Button>(b => b.Clicked += _ => Turn());
            name = Object.AddLabel("", new() { Size = 104 }, Color.Of("#3B2A5C"), 0, middle, 1800, high);
            Turn();
        }

        void Turn()
        {
            if (page >= 0) Show(false);
            page = (page + 1) % Pages.Count;
            Show(true);
            name.Text = Pages[page].Object.Name;
            turns = Clock.Now + Stays;
        }

        void Show(bool on) => (Pages[page].Object.Active, Pages[page].Object.Parent!.Active) = (on, on);

        public override void OnFrame()
        {
            foreach (var finger in Hands.Fingers) if (finger.Down) turns = Clock.Now + StaysTouched;
            if (Clock.Now >= turns) Turn();
        }
    }
}
