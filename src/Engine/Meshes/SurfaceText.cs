namespace Engine.Meshes;

/// <summary>The common part of all surfaces. What a surface's own text can read stands between the marks "for surfaces".</summary>
static class SurfaceText
{
    public const int MostBones = 64, MostShapes = 12;
    public const string NoPaint = "void paint(inout Paint p) { }", NoShape = "void shape(inout vec3 place, inout vec3 normal) { }";

    public static string Vertex(string shape, bool skin, bool ink) => $$"""
        layout(location = 0) in vec3 aPlace; layout(location = 1) in vec3 aNormal; layout(location = 2) in vec3 aOutward;
        layout(location = 3) in vec2 aSpot; layout(location = 4) in vec2 aEdge; layout(location = 5) in vec4 aColour;
        layout(location = 6) in vec4 aPatch; layout(location = 7) in vec4 aBones; layout(location = 8) in vec4 aWeights;
        uniform mat4 view, world; uniform float inkWidth; uniform vec3 eye;
        uniform vec4 bones[{{(skin ? MostBones * 3 : 1)}}];
        uniform samplerBuffer moves; uniform int shapeCount; uniform vec2 shapes[{{MostShapes}}];
        // for surfaces
        uniform float now;
        out vec3 atWorld, atLocal, normal; out vec2 spot, edge; out vec4 colour, patchColour;
        // for surfaces, end
        {{shape}}
        void main()
        {
            vec3 place = aPlace, turned = aNormal, outward = aOutward;
            for (int i = 0; i < shapeCount; i++)
            {
                int row = (int(shapes[i].x) + gl_VertexID) * 2;
                place += texelFetch(moves, row).xyz * shapes[i].y;
                vec3 turn = texelFetch(moves, row + 1).xyz * shapes[i].y;
                turned += turn; outward += turn;
            }
            atLocal = place;
            shape(place, turned);
            {{(skin ? """
            ivec4 at = ivec4(aBones) * 3;
            // Bytes round off: without this the skin would be a little rough.
            vec4 share = aWeights / dot(aWeights, vec4(1));
            vec4 x = bones[at.x] * share.x + bones[at.y] * share.y + bones[at.z] * share.z + bones[at.w] * share.w;
            vec4 y = bones[at.x + 1] * share.x + bones[at.y + 1] * share.y + bones[at.z + 1] * share.z + bones[at.w + 1] * share.w;
            vec4 z = bones[at.x + 2] * share.x + bones[at.y + 2] * share.y + bones[at.z + 2] * share.z + bones[at.w + 2] * share.w;
            place = vec3(dot(x, vec4(place, 1)), dot(y, vec4(place, 1)), dot(z, vec4(place, 1)));
            turned = vec3(dot(x.xyz, turned), dot(y.xyz, turned), dot(z.xyz, turned));
            outward = vec3(dot(x.xyz, outward), dot(y.xyz, outward), dot(z.xyz, outward));
            """ : """
            place = (world * vec4(place, 1)).xyz;
            turned = mat3(world) * turned;
            outward = mat3(world) * outward;
            """)}}
            atWorld = place; normal = turned; spot = aSpot; edge = aEdge; colour = aColour; patchColour = aPatch;
            gl_Position = view * vec4(place, 1);
            {{(ink ? """
            // A little further back, so that folds and seams stay free of ink.
            place += normalize(outward) * min(inkWidth * gl_Position.w, 0.03) + normalize(place - eye) * 0.008;
            gl_Position = view * vec4(place, 1);
            """ : "")}}
        }
        """;

    public static string Fragment(string paint, bool ink) => $$"""
        in vec3 atWorld, atLocal, normal; in vec2 spot, edge; in vec4 colour, patchColour;
        uniform vec4 tint; uniform sampler2D picture; uniform bool hasPicture;
        uniform float gloss, rim, glow; uniform float now;
        uniform vec3 eye, sunWay, sunColour, roomColour;
        out vec4 result;
        // for surfaces
        struct Paint { vec4 colour; vec3 normal; float gloss, rim, glow, open, lit, even; };
        // for surfaces, end
        {{paint}}
        void main()
        {
            Paint p;
            float soft = max(fwidth(edge.x) * 0.7, 1e-5);
            p.colour = mix(colour, patchColour, smoothstep(-soft, soft, edge.x)) * tint;
            if (hasPicture) { vec4 t = texture(picture, spot); p.colour *= vec4(t.rgb / max(t.a, 0.001), t.a); }
            p.normal = normalize(gl_FrontFacing ? normal : -normal);
            p.gloss = gloss; p.rim = rim; p.glow = glow; p.open = edge.y; p.lit = 1.0; p.even = 0.0;
            paint(p);
            if (p.colour.a < 0.004) discard;
            vec3 c = p.colour.rgb;
            {{(ink ? """
            float grey = dot(c, vec3(0.3, 0.55, 0.15));
            c = mix(vec3(grey), c, 1.35) * 0.30 * mix(roomColour + sunColour * 0.4, vec3(1), p.glow);
            """ : """
            if (p.lit > 0.0)
            {
                vec3 n = p.normal, toEye = normalize(eye - atWorld);
                float fall = mix(dot(n, sunWay) - (1.0 - p.open) * 0.4, 0.6, p.even);
                float step1 = smoothstep(-0.22, 0.16, fall), step2 = smoothstep(0.28, 0.80, fall);
                // Shade is not grey: colours grow deeper in it. Folds keep a little more of it.
                vec3 deep = pow(c, vec3(1.28)) * roomColour * mix(0.86, 1.0, p.open);
                vec3 mid = mix(deep, c * sunColour, 0.80), full = c * sunColour * 1.03;
                vec3 shaded = mix(mix(deep, mid, step1), full, step2);
                float edgeOn = 1.0 - max(dot(n, toEye), 0.0);
                shaded += sunColour * vec3(1.0, 0.86, 0.62) * p.rim * 0.42 * smoothstep(0.55, 0.85, edgeOn) * smoothstep(-0.1, 0.7, fall + n.y * 0.5);
                vec3 between = normalize(sunWay + toEye);
                float shine = max(dot(n, between), 0.0);
                // Skin has a broad soft sheen, polished things a small bright spot.
                shaded += sunColour * (0.5 * p.gloss * smoothstep(0.72, 1.0, shine) + smoothstep(0.3, 0.8, p.gloss) * smoothstep(0.965, 0.982, shine));
                shaded = mix(shaded, c, p.glow);
                c = mix(c, shaded, p.lit);
            }
            """)}}
            result = vec4(c * p.colour.a, p.colour.a);
        }
        """;
}
