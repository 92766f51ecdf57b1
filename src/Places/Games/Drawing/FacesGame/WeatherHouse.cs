using Game.Play.Kit;

namespace Places.Games.Drawing.FacesGame;

/// <summary>The house: a front with two doors, a dim room behind it, and a hatch under the roof from which things jump out.</summary>
sealed class WeatherHouse
{
    /// <summary>Metres for a hundred pixels of the drawings, and from the middle to each door, and how deep the porch lies below the trays.</summary>
    const float Unit = 0.192f, Door = 0.67f, Floor = -0.14f;
    /// <summary>The front stands behind the friends when they are outside, and before them when they are inside.</summary>
    const float Front = 0.42f, Inside = 0.95f;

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
        var porch = Forms.Ground(9, 4, 60);
        var (light, dark) = (Color.Of("#E2B077"), Color.Of("#B9814A"));
        porch.Colors = [.. porch.Positions.Select(p => Color.Lerp(light, dark, Calc.Clamp01(p.Z * 0.4f + 0.2f)))];
        scene.Put("Porch").Add<Model>(m => (m.Mesh, m.Material, m.Object.Position) = (porch, new() { Ink = 0, Gloss = 0, Rim = 0 }, new(0, Floor, 0)));
    }

    Sprite Show(string picture, Vector3 at, int order)
    {
        var sprite = scene.Put(picture).Add<Sprite>(s => (s.Picture, s.Order) = (Media.Find<Picture>(picture), order));
        (sprite.Object.Position, sprite.Object.LocalScale) = (at, new(Unit));
        return sprite;
    }

    public Platform PutTray(SceneObject friend, int side)
    {
        var tray = Show(Pictures.WeatherTray, default, -1);
        return tray.Object.Add<Platform>(p => (p.Rider, p.Start, p.End) = (friend, new(Door * side, 0, Inside), new(Door * side, 0, 0)));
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
