using Engine.Meshes;
using Game.Characters.Looks;

namespace Stage.Pages;

/// <summary>Three photographs of one moment, without interface, light and shadow. Rows start at the bottom.</summary>
/// <param name="Plain">Everything in its own colours.</param>
/// <param name="Tinted">Each thing tinted in a colour of its own: a green friend stands out from a green hill.</param>
/// <param name="Faces">Only the friends' eyes, brows and mouths, on black, and blue ones of drawn animals and cars.</param>
sealed record PagePhoto(int Width, int Height, uint[] Plain, uint[] Tinted, uint[] Faces)
{
    /// <param name="part">Fractions of the screen from its upper left corner. Its height follows from its width.</param>
    public static PagePhoto Take(Rect part)
    {
        var (width, height) = (ColoringPage.Width * 2, ColoringPage.Height * 2);
        using var target = new RenderTarget((int)(width / part.Width), (int)(width / part.Width * Screen.Height / Screen.Width));
        var seen = new Rect((int)(part.X * target.Width), (int)((1 - part.Y) * target.Height) - height, width, height);
        var cameras = Camera.All.Where(c => c.Target is null).ToList();
        Flatten();
        return new(width, height, Shoot(), Shoot(Tint), Shoot(LeaveFaces));

        uint[] Shoot(Action? change = null)
        {
            change?.Invoke();
            foreach (var camera in cameras)
            {
                camera.Target = target;
                Painting.DrawOnly(camera);
                camera.Target = null;
            }
            var texture = target.Read(seen);
            return texture.Width == width && texture.Height == height ? texture.Pixels : throw new StageTrouble("--crop leaves the screen");
        }

        void LeaveFaces()
        {
            foreach (var camera in cameras) (camera.Backdrop, camera.Color) = (camera.Backdrop == Backdrop.DepthOnly ? Backdrop.DepthOnly : Backdrop.Color, Color.Black);
            foreach (var visual in Visuals.InTreeOrder())
                if (visual is ITinted thing)
                {
                    var drawn = visual is Sprite or Line && IsFace(visual.Object);
                    thing.Tint = (drawn ? DrawnFace : Color.Black).Fade(thing.Tint.A);
                    if (visual is Model model && !HasFace(model)) model.Materials = [Material.Silhouette(Color.Black)];
                }
        }
    }

    static readonly Color DrawnFace = new(0, 0, 1);

    /// <summary>Lids have the colour of the skin, so they are no part of it.</summary>
    static bool IsFace(SceneObject thing) => !thing.Name.EndsWith("Lid", StringComparison.Ordinal) && (thing.Name == "Face" || thing.Parent is { } parent && IsFace(parent));

    static bool HasFace(Model model) => model.Object.Get<Face>() is not null;

    /// <summary>Leaves only the colours that things have by themselves.</summary>
    static void Flatten()
    {
        Shadow.Common = 0;
        foreach (var visual in Visuals.InTreeOrder().ToList())
        {
            if (visual is ParticleSource) visual.Enabled = false;
            if (visual is not Model model) continue;
            for (var i = 0; i < model.Materials.Count; i++)
            {
                var own = model.Own(i);
                (own.Glow, own.Gloss, own.Rim) = (1, 0, 0);
                if (!HasFace(model)) continue;
                own.Set("cheek", own.Numbers("cheek") with { W = 0 });
                // On paper they are clean and dry.
                for (var layer = 1; layer <= SurfaceText.MostLayers; layer++) if (own.Number($"_Texture{layer}Power") > 0) own.Set($"_Texture{layer}Power", 0);
            }
        }
    }

    static void Tint()
    {
        // Three steps for each of the three colours. The number is coprime to 26, so neighbours in the tree differ much.
        var number = 0;
        foreach (var visual in Visuals.InTreeOrder())
        {
            if (visual is not ITinted thing) continue;
            var code = (number = (number + 11) % 26) + 1;
            var tint = thing.Tint;
            thing.Tint = new(tint.R * Step(code % 3), tint.G * Step(code / 3 % 3), tint.B * Step(code / 9), tint.A);
        }

        static float Step(int of) => 1 - of * 0.3f;
    }
}
