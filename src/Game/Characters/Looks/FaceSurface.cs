/*
 * Holds the shader text for the three materials of a head: eyes with brows, mouth, and the
 * remaining skin. FacePlan.Materials makes a material from each surface and sets what stays
 * constant; Face.Write then sends lids, gaze, mouth and head turn in the late frame. Those values
 * arrive by uniform name, so a name changed here must be changed there too. Eyes and Mouth put
 * Common in front of their own code and start from its paint helpers, while Skin has no paint
 * code. All three share Jaw, and Face gives them the same mouth vector, so that neighbouring parts
 * of the head sink together.
 */
namespace Game.Characters.Looks;

/// <summary>
/// Paints eyes, brows, cheeks and mouth onto the head itself, crisp at every size. Nothing can slip through the skin this way, whatever the pose.
/// Everything is measured on the resting head, seen from the front; the right half is computed and mirrored. Sines and the like are worked out
/// beforehand by <see cref="Face"/>: this runs for every pixel, and not every machine has a graphics card.
/// </summary>
static class FaceSurface
{
    /// <summary>The jaw sinks under an open mouth, and takes along what is around it.</summary>
    const string Jaw = """
        uniform vec4 mouthAt, mouth;
        void shape(inout vec3 place, inout vec3 normal)
        {
            vec3 d = (place - mouthAt.xyz + vec3(0.0, mouthAt.w * 0.8, 0.0)) / (mouthAt.w * 1.5);
            place.y -= mouthAt.w * 0.3 * mouth.y * exp(-dot(d, d) * 1.5) * step(0.0, place.z);
        }
        """;

    /// <summary>
    /// Stands before the code of Eyes and Mouth, which call these helpers with equal values, so
    /// lids and cheeks match where the two materials meet. cover turns a signed distance into
    /// paint: 1 at -soft, 0.5 on the edge, 0 at +soft; softness derives that width from the size of
    /// a pixel on the resting head. paintCheek expects x already mirrored. In smoothLid both eyes
    /// count equally at the middle of the face: in a wink with 1 and 0, either side starts from 0.5
    /// there, so no seam shows. Negating headTurn.xyz inverts the turn and brings the new normal
    /// from the head back to the world.
    /// </summary>
    const string Common = """
        uniform vec4 headTurn;                      // from the world to the resting head
        uniform vec4 lineColour, blush;
        uniform vec4 cheek;                         // place, radius, strength
        uniform vec4 eyeAt, eyeSize;                // middle; radii and lashes
        uniform vec4 shut;                          // how far the right and the left eye is closed
        vec3 turnBy(vec4 q, vec3 v) { return v + 2.0 * cross(q.xyz, cross(q.xyz, v) + q.w * v); }
        float cover(float d, float soft) { return clamp(0.5 - 0.5 * d / soft, 0.0, 1.0); }
        float softness() { vec3 x = dFdx(atLocal), y = dFdy(atLocal); return 0.6 * sqrt(dot(x, x) + dot(y, y)); }
        void paintCheek(inout Paint p, vec2 at)
        {
            vec2 d = (at - cheek.xy) * vec2(0.83, 1.0) / cheek.z;
            p.colour.rgb = mix(p.colour.rgb, blush.rgb, clamp(1.15 - dot(d, d), 0.0, 1.0) * 0.6 * cheek.w);
        }
        // Around a shut eye the skin is shaded like one smooth lid on a round head. Below it lie a socket and folds, which would look crumpled.
        void smoothLid(inout Paint p)
        {
            vec3 at = vec3(abs(atLocal.x), atLocal.yz), way = vec3(atLocal.x, at.y - eyeAt.y, at.z);
            float far = length((at.xy - eyeAt.xy) / eyeSize.xy), own = atLocal.x < 0.0 ? shut.y : shut.x;
            float lid = mix((shut.x + shut.y) * 0.5, own, smoothstep(0.0, eyeAt.x * 0.5, at.x)) * smoothstep(1.6, 1.05, far) * step(0.0, at.z);
            vec3 bulge = vec3((at.x - eyeAt.x) * sign(atLocal.x), way.y, 0.0) / eyeSize.y * smoothstep(1.1, 0.4, far);
            vec3 even = normalize(normalize(way) + 0.3 * bulge);
            p.normal = normalize(mix(p.normal, turnBy(vec4(-headTurn.xyz, headTurn.w), even), lid));
            p.open = mix(p.open, 1.0, lid);
        }

        """;

    /// <summary>
    /// The order in paint matters: night covers skin and cheeks first, then eye and brow go on top
    /// and stay visible. paintEye turns the point into the eye's frame and divides by the radii, so
    /// the ball has radius 1. There d is below 0 only inside the rim and between both lids. In a
    /// shut eye the lids have the same angle, below equals -above, d can't fall under 0, and just
    /// the line is left. Iris and pupil are distances from the gaze: with sizes 0.66 and 0.6 the
    /// pupil reaches 0.66 * 0.6, about 0.4. The brow is thinner at its ends: 0.8 at the nose, 0.5
    /// outside.
    /// </summary>
    public static readonly Surface Eyes = new("eyes", Common + """
        uniform vec4 eyeYaw;                        // cosine and sine of the outward turn
        uniform vec4 lookRight, lookLeft;           // where the iris points in the eye's own frame; the pupil's share of it
        uniform vec4 upperRight, upperLeft;         // the upper lid: sine and cosine of its angle, tilt; the iris' size
        uniform vec4 lowerRight, lowerLeft;         // the lower lid's sine and cosine
        uniform vec4 irisColour, irisDeep, browColour;
        uniform vec4 brow, browRight, browLeft;     // height, length, thickness; raise, sine and cosine of the tilt, bend
        uniform vec4 night;                         // in the dark: the colour of the skin around the eyes

        void paintEye(inout Paint p, vec3 at, float side, float soft)
        {
            vec4 look = side > 0.0 ? lookRight : lookLeft, upper = side > 0.0 ? upperRight : upperLeft, lower = side > 0.0 ? lowerRight : lowerLeft;
            vec3 q = at - eyeAt.xyz;
            q = vec3(q.x * eyeYaw.x - q.z * eyeYaw.y, q.y, q.x * eyeYaw.y + q.z * eyeYaw.x) / eyeSize.xyz;
            float far = dot(q, q);
            soft /= eyeSize.y;
            vec3 n = q * inversesqrt(far);
            // Lids are planes that turn about the eye's own axis from side to side.
            vec2 up = vec2(n.y + upper.z * n.x, n.z * 0.8 + 0.2);
            float below = upper.x * up.y - upper.y * up.x, above = lower.y * up.x - lower.x * up.y;
            // An ellipse from the front, and no further round the side than a ball shows of itself.
            float rim = max(length(q.xy) - 0.92, (0.427 - n.z) * 1.1);
            float d = max(rim, max(-below, -above));

            // The line around the eye is heavier above, where the lashes are.
            float line = mix(0.035, 0.10, smoothstep(-0.2, 0.5, n.y + 0.15 * n.x)) + eyeSize.w * 0.12 * smoothstep(0.35, 0.9, n.x) * clamp(1.0 - abs(n.y - 0.35) * 2.2, 0.0, 1.0);
            // Of a shut eye only the lashes are seen, a soft bow that grows thinner towards the nose.
            line = mix(line, 0.075 + 0.03 * n.x, side > 0.0 ? shut.x : shut.y);
            vec3 ball = mix(vec3(0.74, 0.72, 0.90), vec3(1.0, 0.995, 0.98), smoothstep(-0.02, 0.34, min(below, -rim * 1.5 + 0.08)));
            float off = distance(n, look.xyz), lower1 = n.y - look.y;
            vec3 iris = mix(irisDeep.rgb, irisColour.rgb, clamp(0.42 - lower1 * 1.3, 0.1, 1.0));
            iris = mix(iris + 0.22 * clamp(-lower1 * 2.0, 0.0, 1.0), irisDeep.rgb * 0.45, cover(upper.w * 0.87 - off, soft * 2.0));
            iris = mix(iris, vec3(0.09, 0.05, 0.14), cover(off - upper.w * look.w, soft));
            ball = mix(ball, iris, cover(off - upper.w, soft)) * mix(0.72, 1.0, smoothstep(0.0, 0.22, below));
            // A window is mirrored on the side of the light, close to the pupil: that is what makes an eye look alive.
            vec2 shine = n.xy - look.xy * 0.6 - vec2(0.24 * side, 0.27), small = n.xy - look.xy * 0.8 + vec2(0.22 * side, 0.22);
            ball = mix(ball, vec3(1), max(cover(length(shine * vec2(1.0, 0.85)) - 0.17, soft), 0.85 * cover(length(small) - 0.07, soft)));

            float shown = cover(d - line, soft) * step(0.0, q.z) * step(far, 1.7);
            p.colour.rgb = mix(p.colour.rgb, mix(lineColour.rgb, ball, cover(d + soft, soft)), shown);
            p.even = shown * 0.85;
            p.gloss *= 1.0 - shown;
        }

        void paintBrow(inout Paint p, vec3 at, float side, float soft)
        {
            vec4 b = side > 0.0 ? browRight : browLeft;
            vec2 m = at.xy - eyeAt.xy - vec2(0.0, brow.x + b.x * eyeSize.y);
            m = vec2(m.x * b.z + m.y * b.y, m.y * b.z - m.x * b.y);
            float along = clamp(m.x / brow.y, -1.0, 1.0);
            float thick = brow.z * (1.0 - 0.35 * along * along - 0.15 * along);
            float d = length(m - vec2(along, -b.w * along * along) * brow.y) - thick;
            // On a crown that slopes away from the eyes a brow would grow longer and longer.
            float shown = cover(d, soft) * smoothstep(-0.85, -0.6, (at.z - eyeAt.z) / eyeSize.z);
            p.colour.rgb = mix(p.colour.rgb, browColour.rgb * (1.0 + 0.35 * clamp(-d / thick, 0.0, 1.0)), shown);
            p.gloss *= 1.0 - shown;
        }

        void paint(inout Paint p)
        {
            float soft = softness(), side = atLocal.x < 0.0 ? -1.0 : 1.0;
            vec3 at = vec3(abs(atLocal.x), atLocal.yz);
            smoothLid(p);
            paintCheek(p, at.xy);
            p.colour.rgb = mix(p.colour.rgb, night.rgb, night.a);
            p.gloss *= 1.0 - night.a;
            paintEye(p, at, side, soft);
            paintBrow(p, at, side, soft);
        }
        """, Jaw);

    /// <summary>
    /// Works in units of mouthAt.w around the middle of the mouth. lips splits the opening about a
    /// curved middle line: Joy at x = 0 has its middle at 0.42 * -0.4 + 0.2 * 0.62 = -0.044, with
    /// 0.06 of the 0.62 above it and the rest below, so the lips lie near -0.007 and -0.627. Closed
    /// lips coincide, d stays at 0 or more, and a line about 0.075 to either side remains. Dividing
    /// by the slope keeps that line even on a curve. Tongue, then teeth, are laid over the hole;
    /// teeth shift less with the view (0.08 against 0.35) because they lie further forward.
    /// </summary>
    public static readonly Surface Mouth = new("mouth", Common + """
        uniform vec4 mouthAt;                       // middle and scale
        uniform vec4 mouth, teeth;                  // width, opening, smile, roundness; upper teeth, tongue, share of the upper lip, crookedness

        // The lips' height at x: upper in x, lower in y.
        vec2 lips(float x)
        {
            float t = clamp(x / mouth.x, -1.0, 1.0), rest = 1.0 - t * t;
            float open = mouth.y * mix(rest, sqrt(rest), 0.4 + 0.6 * mouth.w);
            float middle = mouth.z * (t * t - 0.4) + teeth.w * t + 0.2 * mouth.y;
            return vec2(middle + open * teeth.z, middle - open * (1.0 - teeth.z));
        }

        void paint(inout Paint p)
        {
            float soft = softness();
            smoothLid(p);
            paintCheek(p, vec2(abs(atLocal.x), atLocal.y));
            vec2 m = (atLocal.xy - mouthAt.xy) / mouthAt.w;
            soft /= mouthAt.w;
            vec2 l = lips(m.x), slope = (lips(m.x + 0.02) - l) / 0.02;
            vec2 apart = vec2(m.y - l.x, l.y - m.y) * inversesqrt(1.0 + min(slope * slope, vec2(9.0)));
            float d = max(apart.x, apart.y);
            float corner = mouth.z * 0.6 + 0.2 * mouth.y + teeth.w * sign(m.x);
            if (abs(m.x) > mouth.x) d = length(vec2(abs(m.x) - mouth.x, m.y - corner));
            // A round mouth is an ellipse, whose ends are steep.
            float centre = 0.2 * mouth.y - 0.4 * mouth.z;
            vec2 radii = vec2(mouth.x, max(mouth.y * (m.y > centre ? teeth.z : 1.0 - teeth.z), 0.02)), e = vec2(m.x, m.y - centre) / radii;
            float ring = length(e);
            d = mix(d, (ring - 1.0) * ring / max(length(e / radii), 1e-4), smoothstep(0.3, 0.9, mouth.w) * smoothstep(0.05, 0.25, mouth.y));

            // Looking in from the side shows more of the far wall.
            vec3 toEye = turnBy(headTurn, normalize(eye - atWorld));
            vec2 aside = toEye.xy / max(toEye.z, 0.35);
            vec2 inner = m - aside * 0.35, il = lips(inner.x);
            vec3 hole = mix(vec3(0.50, 0.10, 0.18), vec3(0.28, 0.04, 0.12), smoothstep(-0.1, 0.5, inner.y - il.y));
            vec2 tongue = vec2(inner.x / (mouth.x * 0.72), (inner.y - il.y) / max((il.x - il.y) * 0.5 * teeth.y, 0.01));
            hole = mix(hole, mix(vec3(0.93, 0.36, 0.42), vec3(1.0, 0.52, 0.54), smoothstep(0.4, 1.0, tongue.y)), cover((length(tongue) - 1.0) * 0.3, soft) * step(0.01, teeth.y));
            vec2 front = m - aside * 0.08;
            float bite = lips(front.x).x - front.y, across = front.x / mouth.x;
            hole = mix(hole, vec3(1.0, 0.99, 0.95), cover(max(bite - teeth.x * (1.0 - 0.3 * across * across), abs(front.x) - mouth.x * 0.86), soft) * step(0.01, teeth.x));
            hole *= mix(0.6, 1.0, smoothstep(0.0, 0.14, -apart.x));

            float shown = cover(d - 0.075, soft) * step(mouthAt.z - mouthAt.w * 2.0, atLocal.z);
            p.colour.rgb = mix(p.colour.rgb, mix(lineColour.rgb, hole, cover(d + 0.01, soft)), shown);
            p.gloss *= 1.0 - shown;
            p.even = shown * 0.6;
        }
        """, Jaw);

    /// <summary>For all that is not face.</summary>
    public static readonly Surface Skin = new("skin", null, Jaw);
}
