using Game.Input.Dragging;

namespace Places.House.Wardrobe;

/// <summary>
/// The little room with the hats, for playing and for stories: a low chest as wide as the picture, on which they lie, and behind it Zimble on a pile of hat boxes, so that all of
/// him is seen.
/// </summary>
static class HatRoom
{
    const float Wide = 7.4f, High = 5.2f, BackWall = 1.3f;
    /// <summary>Over everything else on the wall hang flags from a beam. A wide picture ends below them.</summary>
    const float FlagsHigh = 3.34f;
    /// <summary>The top of the chest, and how far before the friends it stands.</summary>
    public const float ChestHigh = 0.27f, ChestZ = -0.5f;
    public const float BoxesHigh = 0.56f;

    /// <param name="hour">Another hour than now, when a story has its own.</param>
    public static void Put(SceneObject room, int? hour = null)
    {
        HouseLook.Floor(room, Wide, 2.6f, -1.3f);
        var wall = HouseLook.Wall(room, Wide, High, BackWall);
        HouseLook.CoolPaper(wall, Wide, High);
        HouseLook.Window(wall, new(-1.62f, 1.62f), 0.36f, hour).Answers(Sounds.Star_3);
        Coats(wall);
        Shelf(wall);
        Flags(wall);
        Umbrella(room);
        Chest(room);
    }

    static void Chest(SceneObject room)
    {
        const float wide = 5.9f, deep = 0.42f;
        var chest = new SceneObject("Chest", room) { LocalPosition = new(0, 0, ChestZ) };
        chest.Show("Body", Forms.Box(new(wide, ChestHigh + 0.5f, deep), 0.02f), new(0, ChestHigh / 2 - 0.27f, 0), HouseLook.DarkWood);
        chest.Show("Top", Forms.Box(new(wide + 0.1f, 0.05f, deep + 0.08f), 0.02f), new(0, ChestHigh - 0.025f, 0), HouseLook.Wood, ink: 4);
        string[] colors = ["#A9DC93", "#F59DB4", "#FFD277", "#8FD0F5", "#A9DC93", "#C9A9F2", "#FFAE7D", "#8FD0F5"];
        for (var i = 0; i < colors.Length; i++)
        {
            var drawer = new SceneObject("Drawer", chest) { LocalPosition = new((i - 3.5f) * 0.73f, -0.005f, -deep / 2) };
            drawer.Show("Front", Forms.Box(new(0.66f, 0.38f, 0.05f), 0.03f), default, colors[i], ink: 3);
            drawer.Show("Knob", Forms.Ball(0.03f, 14), new(0, 0.09f, -0.045f), "#FFF3C4", ink: 2);
            drawer.Answers(i % 2 == 0 ? Sounds.Knock_1 : Sounds.Knock_2);
        }
    }

    /// <summary>Over the coats: what comes out of the boxes is not always a hat.</summary>
    static void Shelf(SceneObject wall)
    {
        var shelf = new SceneObject("Shelf above", wall) { LocalPosition = new(0.5f, 1.84f, -0.16f) };
        shelf.Show("Board", Forms.Box(new(1.34f, 0.05f, 0.3f), 0.015f), default, HouseLook.Wood, ink: 3);
        foreach (var side in new[] { -1, 1 }) shelf.Show("Bracket", Forms.Box(new(0.05f, 0.14f, 0.2f), 0.015f), new(side * 0.5f, -0.08f, 0.03f), HouseLook.DarkWood, ink: 2);
        var boxes = new[] { (-0.44f, 0f, 0.18f, 0.2f, "#8FD0F5", "#FFF3C4"), (-0.44f, 0.2f, 0.13f, 0.13f, "#F59DB4", "#FFFFFF"), (0.02f, 0, 0.17f, 0.27f, "#C9A9F2", "#FFD277"), (0.44f, 0, 0.18f, 0.17f, "#A9DC93", "#F2708A") };
        foreach (var (i, (x, y, radius, high, color, lid)) in boxes.Index())
        {
            var box = new SceneObject("Box above", shelf) { LocalPosition = new(x, 0.025f + y, 0) };
            box.Show("Box", Forms.Cylinder(radius, high, 0.015f, 36), new(0, high / 2, 0), color, ink: 3);
            box.Show("Lid", Forms.Cylinder(radius + 0.012f, 0.05f, 0.012f, 36), new(0, high - 0.02f, 0), lid, ink: 3);
            box.Answers(i % 2 == 0 ? Sounds.Giggle_2 : Sounds.Knock_1);
        }
    }

    /// <summary>Three garlands of them. They flutter under a finger.</summary>
    static void Flags(SceneObject wall)
    {
        const float wide = 1.72f, sag = 0.26f;
        const int flags = 7;
        string[] colors = ["#F2604E", "#FFD95E", "#4FA8DE", "#7BD089", "#C9A9F2"];
        wall.Show("Rail", Forms.Box(new(Wide, 0.14f, 0.12f), 0.03f), new(0, FlagsHigh, -0.05f), HouseLook.Beam, ink: 3);
        for (var k = -1; k <= 1; k++)
        {
            var garland = new SceneObject("Garland", wall) { LocalPosition = new(k * wide, FlagsHigh - 0.06f, -0.1f) };
            garland.Show("Cord", Forms.Tube([.. Enumerable.Range(0, 13).Select(i => Hanging(i / 12f))], static _ => 0.011f, 8), default, HouseLook.Frame, ink: 2);
            for (var i = 0; i < flags; i++)
            {
                var at = (i + 0.5f) / flags;
                garland.Show("Flag", Forms.Extruded([new(-0.1f, 0), new(0, -0.27f), new(0.1f, 0)], 0.015f, 0.006f), Hanging(at), colors[(i + k + 5) % colors.Length], ink: 3).LocalAngles = new(0, 0, (at - 0.5f) * 34);
            }
            garland.Answers(Sounds.Rustle);
        }

        static Vector3 Hanging(float at) => new((at - 0.5f) * wide, -sag * Calc.Arc(at), 0);
    }

    static void Coats(SceneObject wall)
    {
        var rack = new SceneObject("Coats", wall) { LocalPosition = new(0.56f, 1.52f, -0.06f) };
        rack.Show("Rail", Forms.Box(new(1.06f, 0.09f, 0.05f), 0.02f), default, HouseLook.DarkWood, ink: 3);
        var coats = new[] { (-0.36f, "#FFD95E", 0.52f), (0, "#7FB6EE", 0.72f), (0.36f, "#F2708A", 0.42f) };
        foreach (var (x, color, tall) in coats)
        {
            rack.Show("Hook", Forms.Ball(0.035f, 14), new(x, 0, -0.06f), HouseLook.Frame, ink: 2);
            var coat = new SceneObject("Coat", rack) { LocalPosition = new(x, -0.05f, -0.09f) };
            coat.Show("Cloth", Forms.Cone(0.17f, tall, 0.06f, 0.04f, 28), new(0, -tall / 2, 0), color).LocalScale = new(1, 1, 0.45f);
            foreach (var side in new[] { -1, 1 }) coat.Show("Sleeve", Forms.Capsule(0.042f, tall * 0.62f, 16), new(side * 0.115f, -tall * 0.42f, -0.01f), color, ink: 4).LocalAngles = new(0, 0, side * 14);
            for (var i = 0; i < 3; i++) coat.Show("Button", Forms.Ball(0.016f, 10), new(0, -tall * (0.35f + i * 0.2f), -0.085f), HouseLook.Frame, ink: 1);
            coat.Answers(Sounds.Rustle);
        }
    }

    /// <summary>It opens under a finger, and closes again.</summary>
    static void Umbrella(SceneObject room)
    {
        var stand = new SceneObject("Umbrella stand", room) { LocalPosition = new(-2.18f, 0, 0.95f) };
        stand.Show("Stand", Forms.Cone(0.13f, 0.5f, 0.17f, 0.02f, 28), new(0, 0.25f, 0), "#7FB6EE");
        var umbrella = new SceneObject("Umbrella", stand) { LocalPosition = new(0, 0.45f, 0), LocalAngles = new(0, 0, -9) };
        umbrella.Show("Stick", Forms.Capsule(0.014f, 0.72f, 10), new(0, 0.3f, 0), HouseLook.DarkWood, ink: 3);
        var cloth = new SceneObject("Cloth", umbrella) { LocalPosition = new(0, 0.6f, 0) };
        // The ribs go from red to yellow and back.
        for (var i = 0; i < 8; i++) cloth.Show("Part", Forms.Capsule(0.04f, 0.42f, 14), new(0, -0.2f, 0), i % 2 == 0 ? "#F2604E" : "#FFD95E", ink: 3);
        Spread(0);
        umbrella.Answers(Sounds.Whoosh_1, () =>
        {
            cloth.StopMotion();
            cloth.Value(0, 1, 0.35f, Spread).Ease(Ease.BackOut).Then(() => cloth.Value(1, 0, 0.6f, Spread).Ease(Ease.SineBoth).Delay(1.2f));
        });

        void Spread(float open)
        {
            var parts = cloth.Children;
            for (var i = 0; i < parts.Count; i++)
            {
                var turn = new Vector3(6 + open * 62, i * 45, 0);
                (parts[i].LocalAngles, parts[i].LocalPosition) = (turn, Vector3.Transform(new(0, -0.2f, 0), Turns.Of(turn)));
                parts[i].LocalScale = new(1 + open * 1.6f, 1, 1 - open * 0.5f);
            }
        }
    }

    /// <summary>Three striped hat boxes, the widest one below.</summary>
    public static void Boxes(SceneObject room, Vector3 place)
    {
        var pile = new SceneObject("Hat boxes", room) { LocalPosition = place with { Y = 0 } };
        var (high, colors) = (BoxesHigh / 3, new[] { ("#8FD0F5", "#FFFFFF"), ("#FFD277", "#F2708A"), ("#C9A9F2", "#FFF3C4") });
        for (var i = 0; i < 3; i++)
        {
            var radius = 0.34f - i * 0.035f;
            pile.Show("Box", Forms.Cylinder(radius, high, 0.015f, 40), new(i % 2 * 0.02f, high * (i + 0.5f), 0), colors[i].Item1);
            pile.Show("Lid", Forms.Cylinder(radius + 0.015f, high * 0.34f, 0.012f, 40), new(i % 2 * 0.02f, high * (i + 0.83f), 0), colors[i].Item2, ink: 3);
        }
    }

    /// <summary>The open door. Behind it lies the living room in warm light.</summary>
    public static SceneObject Door(SceneObject room)
    {
        const float wide = 0.8f, high = 1.66f;
        var door = new SceneObject("Door", room) { LocalPosition = new(1.66f, 0, BackWall - 0.06f) };
        door.Show("Frame", Forms.Box(new(wide + 0.2f, high + 0.1f, 0.1f), 0.04f), new(0, high / 2 + 0.05f, 0.02f), HouseLook.Beam);
        door.Show("Room", Forms.Box(new(wide, high, 0.02f), 0.005f), new(0, high / 2, -0.035f), "#C6E6CF", ink: 0, glow: 0.75f);
        // What one sees of it: the lamp, a picture, the television on its chest.
        var view = new SceneObject("View", door) { LocalPosition = new(0, 0, -0.05f) };
        view.Show("Floor", Forms.Box(new(wide, 0.5f, 0.01f), 0.003f), new(0, 0.25f, 0), "#F2C583", ink: 0, glow: 0.5f);
        view.Show("Cord", Forms.Box(new(0.012f, 0.3f, 0.01f), 0.003f), new(0.12f, high - 0.15f, 0), HouseLook.Beam, ink: 0);
        view.Show("Lamp", Forms.Ball(0.11f, 24), new(0.12f, high - 0.32f, 0), "#FF9D6B", ink: 2, glow: 0.5f).LocalScale = new(1, 0.7f, 0.1f);
        view.Show("Chest", Forms.Box(new(0.4f, 0.18f, 0.01f), 0.004f), new(-0.14f, 0.56f, 0), HouseLook.DarkWood, ink: 2);
        view.Show("Television", Forms.Box(new(0.34f, 0.25f, 0.012f), 0.006f), new(-0.14f, 0.775f, 0), "#F2A65A", ink: 2);
        view.Show("Screen", Forms.Box(new(0.24f, 0.17f, 0.014f), 0.006f), new(-0.15f, 0.78f, -0.003f), "#8FE0F5", ink: 0, glow: 0.6f);
        var leaf = new SceneObject("Leaf", door) { LocalPosition = new(wide / 2, high / 2, -0.06f), LocalAngles = new(0, 68, 0) };
        leaf.Show("Panel", Forms.Box(new(wide * 0.92f, high, 0.05f), 0.03f), new(wide * 0.46f, 0, 0), "#7BD0C4");
        leaf.Show("Knob", Forms.Ball(0.04f, 14), new(wide * 0.82f, -0.05f, -0.06f), "#FFE08A", ink: 2);
        // Its light falls into the room.
        door.Add<Light>(l => (l.Kind, l.Color, l.Reach) = (LightKind.Lamp, Color.Of("#8A6E48"), 1.7f));
        door.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, high / 2, 0), new(wide + 0.2f, high, 0.2f), true));
        return door;
    }

    /// <summary>He stands on the boxes, and his head, belly and legs hear fingers for the wardrobe. He himself can't be carried off.</summary>
    /// <param name="settings">What differs between a visit and a story.</param>
    public static HouseWardrobeController PutWardrobe(SceneObject room, SceneObject friend, float left, float right, Action<HouseWardrobeController> settings)
    {
        Boxes(room, friend.Position);
        friend.Position = friend.Position with { Y = BoxesHigh };
        friend.Get<CharacterBehaviorController>()!.SavedState.Position = friend.Position;
        friend.Get<ActiveObjectInputHandlersController>()!.DefaultState = InputHandlersControllerStateEnum.Scenario;
        friend.Get<SkinShape>()!.Pickable = false;

        // Beside the hat's place, and not below it: there everything goes when he takes off a hat.
        var crown = friend.Find("HatPlace")!;
        var (shelf, goal) = (new SceneObject("Shelf", room), new SceneObject("Head place", crown.Parent) { LocalPosition = crown.LocalPosition });
        goal.Add<BoxShape>(b =>
        {
            b.Center = new(0, -0.05f, 0);
            b.Size = new(0.6f, 0.6f, 0.6f);
            b.Trigger = true;
            b.Pickable = false;
            b.Enabled = false;
        });
        _ = CharacterCustomizationData.Instance;
        shelf.Add<Speaker>();
        return shelf.Add<HouseWardrobeController>(w =>
        {
            w.character = friend.Get<CharacterAnimationController>()!;
            (w.head, w.body, w.legs) = (Zone("Head zone", crown.Parent!, crown.LocalPosition + new Vector3(0, -0.06f, 0), new(0.5f, 0.56f, 0.5f)), Zone("Belly zone", friend, new(0, 0.3f, 0), new(0.5f, 0.34f, 0.44f)), Zone("Legs zone", friend, new(0, 0.05f, 0), new(0.46f, 0.16f, 0.44f)));
            w.dragTargets.Add(goal.Add<DragTarget>());
            (w.LeftBorder1, w.RightBorder1, w.DragZPosition) = (Mark("Left", new(left, ChestHigh, ChestZ)), Mark("Right", new(right, ChestHigh, ChestZ)), Mark("Drag plane", friend.Position with { Z = friend.Position.Z - 0.1f }));
            (w.draggableTemplateCap, w.draggableTemplateHelmet) = (Template.Named("Cap")!, Template.Named("Helmet")!);
            (w.correctItem, w.grabItemSound, w.dropItemSound) = (Media.Find<Sound>(Sounds.Right), Media.Find<Sound>(Sounds.Pop_2), Media.Find<Sound>(Sounds.Land));
            settings(w);
        });

        static InteractableObject Zone(string name, SceneObject under, Vector3 middle, Vector3 size)
        {
            var zone = new SceneObject(name, under) { LocalPosition = middle };
            zone.Add<BoxShape>(b => (b.Size, b.Trigger) = (size, true));
            return zone.Add<InteractableObject>();
        }

        SceneObject Mark(string name, Vector3 place) => new(name, shelf) { Position = place };
    }
}
