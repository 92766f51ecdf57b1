namespace Game.Edu.Elements;

/// <summary>
/// Builds an animal of flat parts. All parts of an animal are drawn in one drawing with the ground at its lower edge; each file in its atlas is cut out of it. So the
/// numbers here are places in that drawing, from its upper left corner: the points around which the parts turn.
/// </summary>
public readonly struct AnimalPuppet
{
    /// <summary>How big the drawing is, and how far above its lower edge the feet stand.</summary>
    const float Side = 300, Ground = 5;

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
        thing.Add<BodySounds>();
        thing.Get<FlatOutline>()!.Width *= size;
        var whole = new SceneObject("Whole", thing) { LocalPosition = new(0, -1, 0), LocalScale = new(200 / Side / size) };
        return new(kind, whole, new(Side * size / 2, Side * size - Ground * size));
    }

    public AnimalPuppet Add(string part, float x, float y) => Show(kind, part, part, x, y);

    /// <summary>The legs of a four-legged animal. They look alike.</summary>
    public AnimalPuppet Legs(float back, float front, float hips) => Show(kind, "Leg", "LegBack", back, hips).Show(kind, "Leg", "LegFront", front, hips);

    /// <summary>The same legs on the other side: darker, and a little further away.</summary>
    public AnimalPuppet FarLegs(float back, float front, float hips) => Show(kind, "LegFar", "LegBackFar", back + 20, hips - 6).Show(kind, "LegFar", "LegFrontFar", front + 9, hips - 6);

    /// <summary>Parts that move together.</summary>
    public AnimalPuppet Group(string name, float x, float y, Action<AnimalPuppet> add)
    {
        add(new(kind, Put(name, x, y), new(x, y)));
        return this;
    }

    /// <summary>A place on the animal that is not seen.</summary>
    public AnimalPuppet Spot(string name, float x, float y)
    {
        Put(name, x, y);
        return this;
    }

    /// <summary>Open eyes, and the squeezed ones of who is happy. The one on the far side is smaller.</summary>
    public AnimalPuppet Eyes(Vector2 near, Vector2 far, float farSize, float size = 1)
    {
        var middle = (near + far) / 2;
        foreach (var (look, picture) in new[] { ("Eyes", "Eye"), ("Glad", "Glad") })
            Group(look, middle.X, middle.Y, pair => pair.Show(Atlases.AnimalFaces, picture, "Near", near.X, near.Y, size).Show(Atlases.AnimalFaces, picture, "Far", far.X, far.Y, size * farSize));
        return this;
    }

    /// <summary>An open mouth, over the smile that belongs to the face.</summary>
    public AnimalPuppet Laugh(float x, float y, float size = 1) => Show(Atlases.AnimalFaces, "Laugh", "Laugh", x, y, size);

    AnimalPuppet Show(string atlas, string picture, string name, float x, float y, float size = 1)
    {
        var part = Put(name, x, y);
        part.LocalScale = new(size);
        part.Add<Sprite>(s => s.Picture = Media.Find<Atlas>(atlas)!.Find(picture));
        return this;
    }

    SceneObject Put(string name, float x, float y) => new(name, under) { LocalPosition = new((x - origin.X) / 100, (origin.Y - y) / 100, 0) };
}
