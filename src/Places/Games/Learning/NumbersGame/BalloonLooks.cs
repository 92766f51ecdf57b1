using Engine.Texts;
using Places.Games.Learning.Shared;
using Places.Garden.Berries;

namespace Places.Games.Learning.NumbersGame;

/// <summary>What the balloons are made of: rubber in eight colours, signs, and what flies about when one bursts.</summary>
sealed class BalloonLooks
{
    /// <summary>Half a balloon's width, in its own units.</summary>
    public const float Radius = 0.165f;
    const float SignSize = 0.3f;

    static readonly string[] Colours = ["#F0455E", "#FF8A2B", "#F2B705", "#35B04A", "#1FA7C9", "#3F6FE0", "#8B52D9", "#E64FA3"];

    static readonly Surface Rubber = new("balloon", """
        uniform float pattern, inner;
        void paint(inout Paint p)
        {
            vec2 at = vec2(spot.x, atLocal.y * 3.2);
            float mark = 0.0;
            if (pattern > 2.5) mark = smoothstep(0.02, 0.0, abs(abs(fract(at.x * 6.0) - 0.5) * 0.22 + 0.08 - abs(fract(at.y * 1.6) - 0.5)) - 0.06);
            else if (pattern > 1.5) mark = smoothstep(0.24, 0.28, abs(fract(at.x * 8.0) - 0.5));
            else if (pattern > 0.5)
            {
                float row = floor(at.y * 6.0);
                mark = smoothstep(0.3, 0.24, length((vec2(fract(at.x * 10.0 + mod(row, 2.0) * 0.5), fract(at.y * 6.0)) - 0.5) * vec2(1.0, 0.9)));
            }
            p.colour.rgb = mix(p.colour.rgb, min(p.colour.rgb * 1.12 + 0.1, vec3(1)), mark * 0.55);
            // The rubber is thinnest at the belly, where light shines through from behind.
            p.colour.rgb += p.colour.rgb * 0.28 * smoothstep(0.05, -0.16, atLocal.y);
            p.glow = max(p.glow, inner * (0.55 + 0.3 * smoothstep(0.2, -0.1, atLocal.y)));
        }
        """);

    /// <summary>Round above, and below it runs into the neck.</summary>
    static readonly Mesh Form = Forms.Lathe([new(0.001f, -0.235f), new(0.03f, -0.232f), new(0.022f, -0.215f), .. Enumerable.Range(0, 12).Select(i =>
    {
        var (up, across) = MathF.SinCos((i * 15.45f - 80) * Calc.ToRadians);
        return new Vector2(Radius * across * (up < 0 ? 1 - 0.22f * up * up : 1) + (i == 0 ? 0.002f : 0), 0.03f + up * (up < 0 ? 0.238f : 0.168f));
    })], 22, 70, "balloon");
    public static readonly Vector3 Knot = new(0, -0.235f, 0);

    static readonly string[] Pops = [Sounds.BalloonPop_1, Sounds.BalloonPop_2, Sounds.BalloonPop_3, Sounds.BalloonPop_4, Sounds.BalloonPop_5];

    readonly List<Picture> digits = [.. Signs.Digits.Select(sign => Paint(sign.Text))];
    readonly List<LetterSkin> letters;
    readonly List<Material> skins;
    readonly Gusts wind;
    readonly Camera eye;

    /// <param name="letters">Those that the game can ask for.</param>
    /// <param name="dusk">They shine like lanterns.</param>
    public BalloonLooks(Gusts wind, Camera eye, IEnumerable<string> letters, bool dusk)
    {
        (this.wind, this.eye, this.letters) = (wind, eye, [.. letters.Select(letter => new LetterSkin(letter, Paint(letter.ToUpperInvariant())))]);
        skins = [.. Colours.SelectMany(colour => new[] { 0, 1, 2, 3 }, (colour, pattern) =>
        {
            var skin = new Material(Rubber) { Name = "Balloon", Color = Color.Of(colour), Gloss = 0.75f, Rim = 0.6f, Ink = 4 };
            skin.Set("pattern", pattern);
            skin.Set("inner", dusk ? 1 : 0);
            return skin;
        })];
    }

    static Picture Paint(string sign) => ToyLetters.Paint(sign, SignSize * 2.4f, Color.White, Color.Of("#43295E"), Media.Find<Font>(Fonts.Letters));

    /// <summary>It isn't seen until the game switches it on.</summary>
    public NumbersGameBalloon Put(SceneObject field, int index)
    {
        var place = new SceneObject("Place", field);
        var blown = place.Add<WindBlown>(w => (w.Wind, w.Eye) = (wind, eye));
        var balloon = new SceneObject($"Balloon{index + 1}", place) { Active = false };
        balloon.Add<Model>(m => m.Mesh = Form);
        Sprite Plane(string name, float x, float size) => new SceneObject(name, balloon) { LocalPosition = new(x, 0.025f, -Radius - 0.012f), LocalScale = new(size) }.Add<Sprite>();
        var (single, tens, ones) = (Plane("Sign", 0, 0.42f), Plane("Tens", -0.056f, 0.34f), Plane("Ones", 0.056f, 0.34f));
        balloon.Add<BallShape>(b => (b.Center, b.Radius, b.Trigger) = (new(0, -0.02f, 0), Radius * 1.3f, true));
        balloon.Add<InteractableObject>();
        balloon.Add<Speaker>(s => s.Pitch = World.Looks.Float(0.88f, 1.16f));
        balloon.Add<BerryOnString>(s => (s.Wind, s.Knot) = (wind, Knot));
        return blown.Balloon = balloon.Add<NumbersGameBalloon>(b =>
        {
            (b.singlePlane, b.numberPlaneTens, b.numberPlaneOnes) = (single, tens, ones);
            (b.skins, b.numberSkins, b.letterSkins) = (skins, digits, letters);
            (b.killEffect, b.wrongEffect) = (Juicy[index % Juicy.Length], Air);
            (b.correctSound, b.wrongSound) = (Media.Find<Sound>(Pops[index % Pops.Length]), Media.Find<Sound>(index % 2 == 0 ? Sounds.BalloonRub_1 : Sounds.BalloonRub_2));
        });
    }

    /// <summary>The wind has carried these too far: they hang over the hills.</summary>
    public void PutLost(SceneObject far)
    {
        foreach (var (x, y, size) in new[] { (-2.6f, 4.4f, 2.6f), (-1.5f, 3.7f, 2.2f), (7.5f, 4.9f, 2.4f) })
        {
            var balloon = new SceneObject("Balloon", far) { LocalPosition = new(x, y, 30), LocalScale = new(size) };
            balloon.Add<Model>(m => m.Mesh = Form);
            balloon.Add<NumbersGameBalloon_colorChanger>(c => c.skins = skins);
            balloon.Add<NumbersGameBalloon_animation>(a => (a.rotXRange, a.rotYRange, a.rotZRange, a.rotTimeRange) = (new(2, 8), new(10, 40), new(14, 30), new(1.4f, 2.6f)));
        }
    }

    // ---- what flies about ----

    /// <summary>Scraps of rubber in the balloon's colour, and something that was inside.</summary>
    static readonly Template[] Juicy =
    [
        Burst("Juice", Pictures.FieldDrop, 12, "#FF5A6E #FF8C9A #FFC2C9", new(0, -6, 0), (0.04f, 0.09f)),
        Burst("Stars", Pictures.LittleStar, 9, "#FFE14D #FFF3B0 #FFFFFF", new(0, -3, 0), (0.05f, 0.11f)),
        Burst("Petals", Pictures.FieldPetal, 10, "#FFFFFF #FFE3EC #FFF6D8", new(0.8f, -1.2f, 0), (0.05f, 0.09f)),
        Burst("Bubbles", Pictures.SoapBubble, 8, "#FFFFFF", new(0.4f, 0.8f, 0), (0.04f, 0.1f))
    ];

    /// <summary>A wrong one only squeaks, and lets off a little air.</summary>
    static readonly Template Air = new("Air", () =>
    {
        var air = new SceneObject("Air");
        air.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Puff);
            p.Bursts = [(0, 7)];
            p.Loop = false;
            p.Order = 40;
            p.Shape = EmitShape.Fan(360, Radius);
            (p.Speed, p.Drag, p.Life) = ((0.5f, 0.9f), 3, (0.35f, 0.6f));
            (p.Size, p.SizeOverLife) = ((0.1f, 0.17f), Curve.Smooth((0, 0.5f), (0.3f, 1), (1, 0)));
        });
        return air;
    });

    static Template Burst(string name, string picture, int count, string colors, Vector3 pull, Between size) => new($"Pop{name}", () =>
    {
        var all = new SceneObject($"Pop{name}");
        all.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.FieldScrap);
            p.Bursts = [(0, 8)];
            p.Loop = false;
            p.Order = 40;
            p.Shape = EmitShape.Fan(360, 0.1f);
            (p.Speed, p.Drag, p.Pull, p.Life) = ((1.2f, 2.8f), 3.2f, new(0.3f, -5, 0), (0.4f, 0.75f));
            (p.Size, p.Spin, p.Angle, p.SizeOverLife) = ((0.06f, 0.13f), (-700, 700), (-180, 180), Curve.Smooth((0, 1), (0.6f, 0.9f), (1, 0)));
        });
        Below("Ring").Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.FieldRing);
            p.Bursts = [(0, 1)];
            p.Loop = false;
            p.Order = 39;
            p.Shape = EmitShape.Fan(360, 0.001f);
            p.Speed = 0;
            (p.Life, p.Size, p.SizeOverLife, p.ColorOverLife) = (0.22f, 0.75f, Curve.Smooth((0, 0.45f), (1, 1)), Gradient.Of("#FFFFFFE0 #FFFFFF00"));
        });
        Below("Inside").Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(picture);
            p.Bursts = [(0, count)];
            p.Loop = false;
            p.Order = 41;
            p.Shape = EmitShape.Fan(360, 0.08f);
            (p.Speed, p.Drag, p.Pull, p.Life) = ((0.7f, 1.9f), 2.4f, pull, (0.6f, 1.2f));
            (p.Size, p.Spin, p.SizeOverLife, p.Colors) = (size, (-200, 200), Curve.Smooth((0, 0.5f), (0.15f, 1.1f), (1, 0)), Array.ConvertAll(colors.Split(' '), Color.Of));
        });
        return all;

        SceneObject Below(string part) => new(part, all);
    });

    /// <summary>A strawberry that has come loose, for a mouth or for the ground.</summary>
    public static Template Loose(SceneObject ground, bool falls) => new("Strawberry", () =>
    {
        var berry = new SceneObject("Strawberry");
        berry.Add<Body>(b => b.Kind = falls ? BodyKind.Dynamic : BodyKind.Kinematic);
        berry.Add<MoveEffectGlobalPosition>();
        if (falls) berry.Add<Speaker>(s => (s.Sound, s.Volume, s.Pitch) = (Media.Find<Sound>(Sounds.Land), 0.3f, World.Looks.Float(1.1f, 1.6f)));
        berry.Add<NumbersGameStrawberry>(s => (s.ground, s.child, s.explosionEffect) = (ground, Strawberry.Show(berry, new(0, -Strawberry.Tall / 2, 0), simple: true), Splash));
        return berry;
    });

    static readonly Template Splash = new("Splash", () =>
    {
        var juice = new SceneObject("Splash");
        juice.Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.FieldDrop);
            p.Bursts = [(0, 9)];
            p.Loop = false;
            p.Order = 71;
            p.Shape = EmitShape.Fan(200, 0.03f);
            (p.Speed, p.Pull, p.Life, p.Size) = ((0.5f, 1.2f), new(0, -4, 0), (0.3f, 0.55f), (0.03f, 0.06f));
            p.Colors = [Color.Of("#FF4A60"), Color.Of("#FF7C8C"), Color.Of("#FFB3BC")];
        });
        return juice;
    });
}
