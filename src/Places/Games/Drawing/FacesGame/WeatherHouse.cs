using Game.Play.Kit;

namespace Places.Games.Drawing.FacesGame;

/// <summary>The house: a front with two doors, a dim room behind it, and a hatch under the roof from which things jump out.</summary>
sealed class WeatherHouse
{
    /// <summary>Metres for a hundred pixels of the drawings, and from the middle to each door, and how deep the lawn lies below the trays.</summary>
    const float Unit = 0.192f, Door = 0.67f, Floor = -0.14f;
    /// <summary>The front stands behind the friends when they are outside, and before them when they are inside.</summary>
    public const float Front = 0.42f;
    /// <summary>Orders of what is behind the front and before it.</summary>
    public const int Behind = -6, Before = -1;
    const float Inside = 0.95f;

    public static readonly Vector3 Hatch = new(0, 1.3f, Front + 0.1f), Middle = new(0, 0.72f, -0.5f), Between = new(0, 0.2f, -0.3f);

    public static readonly Template Confetti = new("Confetti", () =>
    {
        var confetti = new SceneObject("Confetti") { Position = new(0, 1.7f, -0.6f), LocalScale = new(0.25f) };
        confetti.Add<ParticleSource>(p =>
        {
            Recipes.Confetti(p);
            (p.PlaysItself, p.Order) = (false, 90);
        });
        return confetti;
    });

    readonly Scene scene;

    public WeatherHouse(Scene scene)
    {
        this.scene = scene;
        Show(Pictures.WeatherRoom, new(0, Floor, 1.5f), -8);
        Show(Pictures.WeatherHouse, new(0, Floor, Front), -4);
        Show(Pictures.WeatherLawn, new(0, Floor, Front - 0.01f), -3);
        var lawn = Forms.Ground(9, 4, 60);
        lawn.Colors = [.. lawn.Positions.Select(GroundAt)];
        scene.Put("Lawn").Add<Model>(m => (m.Mesh, m.Material, m.Object.Position) = (lawn, new() { Ink = 0, Gloss = 0, Rim = 0 }, new(0, Floor, 0)));
    }

    /// <summary>Grass, with the shadow of the eaves, and floorboards behind the doors.</summary>
    static Color GroundAt(Vector3 place)
    {
        var atHouse = MathF.Abs(place.X) < 1.25f;
        if (atHouse && place.Z > Front) return Color.Of("#8A5A44");
        var grass = Color.Lerp(Color.Of("#A4DC74"), Color.Of("#74BF58"), Calc.Clamp01(place.Z * 0.4f + 0.2f));
        return atHouse && place.Z > Front - 0.15f ? Color.Lerp(grass, Color.Of("#2F6A48"), 0.45f) : grass;
    }

    Sprite Show(string picture, Vector3 at, int order)
    {
        var sprite = scene.Put(picture).Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), order));
        (sprite.Object.Position, sprite.Object.LocalScale) = (at, new(Unit));
        return sprite;
    }

    public Platform PutTray(SceneObject friend, int side)
    {
        var tray = Show(Pictures.WeatherTray, default, Behind);
        return tray.Object.Add<Platform>(p => (p.Rider, p.Tray, p.Start, p.End) = (friend, tray, new(Door * side, 0, Inside), new(Door * side, 0, 0)));
    }

    public FacesGameReactionEffectSettings PutLamps(CharacterBehaviorController friend, int side)
    {
        return new(friend, Lamp(Pictures.LampAsks, true), Lamp(Pictures.LampYes, false), Lamp(Pictures.LampNo, false));

        SceneObject Lamp(string picture, bool on)
        {
            var lamp = Show(picture, new(Door * side * 1.68f, 0.98f, Front - 0.02f), -3).Object;
            lamp.Active = on;
            return lamp;
        }
    }

    public (SceneObject Parent, SceneObject Place) PutThingHolder()
    {
        var parent = scene.Put("ThingHolder");
        parent.Position = Hatch;
        var size = new SceneObject("Size", parent) { LocalScale = new(0.5f) };
        return (parent, new("Thing", size) { LocalScale = default });
    }

    /// <summary>Small fingers land beside him.</summary>
    public static void Widen(SceneObject friend)
    {
        var around = new SceneObject("Around", friend.Get<CharacterPivot>()!.Head);
        around.Add<BallShape>(b => (b.Radius, b.Trigger) = (0.4f, true));
        around.Add<InteractableObject>().OnInteractableInput += (type, _) => friend.Get<InteractableObject>()!.InjectInput(type);
    }
}
