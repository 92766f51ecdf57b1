namespace Engine.Meshes;

/// <summary>The features that a surface's shader can have. Each combination that is needed becomes a program of its own.</summary>
[Flags]
enum Form
{
    Plain = 0,
    /// <summary>Bends with bones. Without this, many copies are drawn in one call.</summary>
    Skin = 1,
    /// <summary>Draws the dark line around a thing: its back faces, a little larger.</summary>
    Ink = 2,
    /// <summary>Has pictures of dirt, water and the like on top.</summary>
    Layers = 4,
    /// <summary>Draws only the shape, in one colour.</summary>
    Flat = 8,
    /// <summary>Some pixels can be left out. That is slower, because the card learns late what hides what.</summary>
    Holes = 16,
    /// <summary>Has a texture.</summary>
    Picture = 32,
    /// <summary>Has highlights and a rim.</summary>
    Shiny = 64,
    /// <summary>Is lit by lamps too.</summary>
    Lamps = 128,
    /// <summary>Has patches of a second colour.</summary>
    Patched = 256,
}

/// <summary>The common part of all surfaces. A surface's own text can use what is declared between the marks "for surfaces".</summary>
static class SurfaceText
{
    public const int MostBones = 64, MostShapes = 12, MostLamps = 4, MostLayers = 10;

    static string Defines(Form form) => string.Concat(Enum.GetValues<Form>().Where(f => f != 0 && (form & f) != 0).Select(f => $"#define {f.ToString().ToUpperInvariant()}\n"));

    public static string VertexOf(string? shape, Form form) => Defines(form) + $$"""
        layout(location = 0) in vec3 aPlace; layout(location = 1) in vec3 aNormal; layout(location = 2) in vec3 aOutward;
        layout(location = 3) in vec2 aSpot; layout(location = 4) in vec2 aEdge; layout(location = 5) in vec4 aColour;
        layout(location = 6) in vec4 aPatch; layout(location = 7) in vec4 aBones; layout(location = 8) in vec4 aWeights;
        uniform mat4 view; uniform float inkWidth, inkMost, ground; uniform vec3 eye, boxMiddle, boxHalf;
        #ifdef SKIN
        uniform vec4 bones[{{MostBones * 3}}]; uniform vec4 ownTint; uniform float inkBack;
        uniform samplerBuffer moves; uniform int shapeCount; uniform vec2 shapes[{{MostShapes}}];
        #else
        layout(location = 9) in vec4 toX; layout(location = 10) in vec4 toY; layout(location = 11) in vec4 toZ; layout(location = 12) in vec4 ownTint;
        #endif
        // for surfaces
        uniform float now;
        out vec3 atWorld, atLocal, normal; out vec2 spot, edge; out vec4 colour, patchColour, tint;
        // for surfaces, end
        // Parts of one body have programs of their own, and no gap may open between them.
        invariant gl_Position;
        {{shape ?? "void shape(inout vec3 place, inout vec3 normal) { }"}}
        void main()
        {
            vec3 place = aPlace, turned = aNormal, outward = aOutward;
            atLocal = place;
            #ifdef SKIN
            for (int i = 0; i < shapeCount; i++)
            {
                int row = (int(shapes[i].x) + gl_VertexID) * 2;
                place += texelFetch(moves, row).xyz * shapes[i].y;
                vec3 turn = texelFetch(moves, row + 1).xyz * shapes[i].y;
                turned += turn; outward += turn;
            }
            shape(place, turned);
            ivec4 at = ivec4(aBones) * 3;
            // Bytes round off: without this the skin would be a little rough.
            vec4 share = aWeights / dot(aWeights, vec4(1));
            vec4 toX = bones[at.x] * share.x + bones[at.y] * share.y + bones[at.z] * share.z + bones[at.w] * share.w;
            vec4 toY = bones[at.x + 1] * share.x + bones[at.y + 1] * share.y + bones[at.z + 1] * share.z + bones[at.w + 1] * share.w;
            vec4 toZ = bones[at.x + 2] * share.x + bones[at.y + 2] * share.y + bones[at.z + 2] * share.z + bones[at.w + 2] * share.w;
            #else
            shape(place, turned);
            // A thing that is wider than high has steeper sides, not wider normals.
            vec3 size = toX.xyz * toX.xyz + toY.xyz * toY.xyz + toZ.xyz * toZ.xyz;
            turned /= size; outward /= size;
            #endif
            place = vec3(dot(toX, vec4(place, 1)), dot(toY, vec4(place, 1)), dot(toZ, vec4(place, 1)));
            normal = vec3(dot(toX.xyz, turned), dot(toY.xyz, turned), dot(toZ.xyz, turned));
            spot = aSpot; edge = aEdge; colour = aColour; patchColour = aPatch; tint = ownTint;
            #ifdef INK
            outward = vec3(dot(toX.xyz, outward), dot(toY.xyz, outward), dot(toZ.xyz, outward));
            // So many pixels wide; but far away it grows thinner with the thing, and only what was made larger may have a thicker one there.
            float wide = min(inkWidth * (view * vec4(place, 1)).w, inkMost * max(1.0, length(toY.xyz)));
            place += normalize(outward) * wide;
            #endif
            atWorld = place;
            gl_Position = view * vec4(place, 1);
            #ifdef INK
            // From here on only its depth changes. It lies further back than it is wide, so that it doesn't show in folds and seams.
            vec3 away = normalize(place - eye);
            // Below the feet it would be under the ground: there it comes up to lie on it. A thing stands on its lowest point.
            #ifdef SKIN
            float back = max(0.008, wide) * inkBack, sole = ground, most = 1000.0;
            #else
            float back = max(0.008, wide * 4.0);
            float sole = dot(toY, vec4(boxMiddle, 1)) - dot(abs(toY.xyz), boxHalf);
            // Higher than the floor it may also hang. Then the line must not come up before what hides the thing, so it comes no further than the thing is thick.
            // What is turned on its side up there surely hangs, such as a flower's petal.
            float most = sole < 0.02 ? 1000.0 : abs(toY.y) < 0.5 * length(toY.xyz) ? 0.0 : 0.6 * min(dot(abs(toX.xyz), boxHalf), dot(abs(toZ.xyz), boxHalf));
            #endif
            float down = max((sole + 0.003 - place.y) / min(away.y, -0.02), -most);
            // Seen from below or from its height, it would come up a metre before it, through everything that hides the thing.
            if (away.y < -0.05 && most > 0.0 && sole - place.y < wide * 2.0) back = min(back, down);
            vec4 behind = view * vec4(place + away * back, 1);
            gl_Position.z = behind.z / behind.w * gl_Position.w;
            #endif
        }
        """;

    public static string FragmentOf(string? paint, Form form) => Defines(form) + ((form & Form.Flat) != 0 ? """
        uniform vec4 flatColour; out vec4 result;
        void main() { result = flatColour; }
        """ : $$"""
        in vec3 atWorld, atLocal, normal; in vec2 spot, edge; in vec4 colour, patchColour, tint;
        uniform sampler2D picture;
        uniform float gloss, rim, glow;
        uniform vec3 eye, sunWay, sunColour, roomColour;
        uniform int lampCount; uniform vec4 lamps[{{MostLamps}}], lampColours[{{MostLamps}}];
        out vec4 result;
        // for surfaces
        uniform float now;
        struct Paint { vec4 colour; vec3 normal; float gloss, rim, glow, open, lit, even; };
        // for surfaces, end
        #ifdef LAYERS
        {{string.Join("\n", Enumerable.Range(1, MostLayers).Select(i => $"uniform sampler2D _Texture{i}; uniform float _Texture{i}Power;"))}}
        void lay(inout Paint p, sampler2D t, float power)
        {
            if (power <= 0.0) return;
            vec4 c = texture(t, spot);
            p.colour.rgb = mix(p.colour.rgb, c.rgb / max(c.a, 0.001), c.a * min(power, 1.0));
        }
        #endif
        {{paint ?? "void paint(inout Paint p) { }"}}

        // Two soft steps from light to shade. Shade is not grey: colours grow deeper in it, and folds keep a little more of it.
        vec3 toon(vec3 c, float fall, float open, vec3 light)
        {
            float step1 = smoothstep(-0.22, 0.16, fall), step2 = smoothstep(0.28, 0.80, fall);
            vec3 deep = c * (0.7 + 0.3 * c) * roomColour * mix(0.86, 1.0, open), full = c * light;
            return mix(mix(deep, mix(deep, full, 0.8), step1), full * 1.03, step2);
        }

        void main()
        {
            Paint p;
            p.colour = colour * tint;
            #ifdef PATCHED
            float soft = max(fwidth(edge.x) * 0.7, 1e-5);
            p.colour = mix(colour, patchColour, smoothstep(-soft, soft, edge.x)) * tint;
            #endif
            #ifdef PICTURE
            vec4 t = texture(picture, spot);
            p.colour *= vec4(t.rgb / max(t.a, 0.001), t.a);
            #endif
            p.normal = normalize(gl_FrontFacing ? normal : -normal);
            p.gloss = gloss; p.rim = rim; p.glow = glow; p.open = edge.y; p.lit = 1.0; p.even = 0.0;
            #ifdef LAYERS
            {{string.Concat(Enumerable.Range(1, MostLayers).Select(i => $"lay(p, _Texture{i}, _Texture{i}Power); "))}}
            #endif
            paint(p);
            #ifdef HOLES
            if (p.colour.a < 0.004) discard;
            #endif
            vec3 c = p.colour.rgb;
            #ifdef INK
            float grey = dot(c, vec3(0.3, 0.55, 0.15));
            c = mix(vec3(grey), c, 1.35) * 0.30 * mix(min(roomColour + sunColour * 0.4, vec3(1.2)), vec3(1), p.glow);
            #else
            if (p.lit > 0.0)
            {
                vec3 n = p.normal;
                float fall = mix(dot(n, sunWay) - (1.0 - p.open) * 0.4, 0.6, p.even);
                vec3 shaded = toon(c, fall, p.open, sunColour);
                #ifdef SHINY
                vec3 toEye = normalize(eye - atWorld);
                float edgeOn = 1.0 - max(dot(n, toEye), 0.0);
                shaded += sunColour * vec3(1.0, 0.86, 0.62) * p.rim * 0.42 * smoothstep(0.55, 0.85, edgeOn) * smoothstep(-0.1, 0.7, fall + n.y * 0.5);
                // Skin has a broad soft sheen, polished things a small bright spot.
                float shine = max(dot(n, normalize(sunWay + toEye)), 0.0);
                shaded += sunColour * (0.5 * p.gloss * smoothstep(0.72, 1.0, shine) + smoothstep(0.3, 0.8, p.gloss) * smoothstep(0.965, 0.982, shine));
                #endif
                #ifdef LAMPS
                for (int i = 0; i < lampCount; i++)
                {
                    vec3 way = lamps[i].xyz - atWorld;
                    float near = 1.0 - smoothstep(0.0, lamps[i].w, length(way)), on = mix(dot(n, normalize(way)), 0.6, p.even);
                    shaded += c * lampColours[i].rgb * near * (0.35 + 0.65 * smoothstep(-0.2, 0.5, on));
                }
                #endif
                c = mix(c, mix(shaded, c, p.glow), p.lit);
            }
            #endif
            result = vec4(c * p.colour.a, p.colour.a);
        }
        """);
}
