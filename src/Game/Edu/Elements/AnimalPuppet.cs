using Game.Effects;

namespace Game.Edu.Elements;

/// <summary>
/// Builds an animal of flat parts. All parts of an animal are drawn in one drawing with the ground at its lower edge; each file in "Animals.atlas" is cut out of it. So the
/// numbers here are places in that drawing, from its upper left corner: the points around which the parts turn.
/// </summary>
public readonly struct AnimalPuppet
{
    /// <summary>How big the drawing is, and how far above its lower edge the feet stand.</summary>
    const float Side = 300, Ground = 5;
    static readonly Color Shade = Color.Of("#C6C6D8");

    readonly string kind;
    readonly SceneObject under;
    /// <summary>Where the object above is in the drawing.</summary>
    readonly Vector2 origin;

    AnimalPuppet(string kind, SceneObject under, Vector2 origin) => (this.kind, this.under, this.origin) = (kind, under, origin);

    /// <param name="size">How many times bigger than usual it is drawn, for who is shown large.</param>
    public static AnimalPuppet Begin(SceneObject thing, string kind, ClipSet manners, float size = 1)
    {
        thing.Add<Animator>(a => (a.Plan, a.Clips) = (AnimalClips.Plan, manners));
        thing.Add<EduGamesAnimalController>();
        var whole = new SceneObject("Whole", thing) { LocalPosition = new(0, -1, 0), LocalScale = new(200 / Side / size) };
        return new(kind, whole, new(Side * size / 2, Side * size - Ground * size));
    }

    public AnimalPuppet Add(string part, float x, float y) => Add(part, part, x, y);

    /// <summary>The same leg on the side that nobody sees well, a little darker.</summary>
    public AnimalPuppet AddFar(string part, float x, float y) => Add(part, $"{part}Far", x, y, Shade);

    /// <summary>The head and everything that moves with it.</summary>
    public AnimalPuppet Head(float x, float y, Action<AnimalPuppet> add)
    {
        add(new(kind, Put("Head", x, y), new(x, y)));
        return this;
    }

    /// <summary>Open eyes, and the squeezed ones of who is happy. The one on the far side is smaller.</summary>
    public AnimalPuppet Eyes(Vector2 near, Vector2 far, float farSize, float size = 1)
    {
        var middle = (near + far) / 2;
        foreach (var look in new[] { "Eyes", "Glad" })
        {
            var pair = new AnimalPuppet(kind, Put(look, middle.X, middle.Y), middle);
            var picture = look == "Eyes" ? "Eye" : "Glad";
            pair.Show(picture, "Near", near).LocalScale = new(size);
            pair.Show(picture, "Far", far).LocalScale = new(size * farSize);
        }
        return this;
    }

    /// <summary>An open mouth, over the smile that belongs to the face.</summary>
    public AnimalPuppet Laugh(float x, float y, float size = 1)
    {
        Show("Laugh", "Laugh", new(x, y)).LocalScale = new(size);
        return this;
    }

    AnimalPuppet Add(string picture, string name, float x, float y, Color? tint = null)
    {
        Show($"{kind}.{picture}", name, new(x, y)).Get<Sprite>()!.Tint = tint ?? Color.White;
        return this;
    }

    SceneObject Show(string picture, string name, Vector2 at)
    {
        var part = Put(name, at.X, at.Y);
        part.Add<Sprite>(s => s.Picture = Media.Find<Atlas>(Atlases.Animals)!.Find(picture));
        return part;
    }

    SceneObject Put(string name, float x, float y) => new(name, under) { LocalPosition = new((x - origin.X) / 100, (origin.Y - y) / 100, 0) };
}
