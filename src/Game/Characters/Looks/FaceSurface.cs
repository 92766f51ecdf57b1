namespace Game.Characters.Looks;

/// <summary>
/// Paints eyes, brows, cheeks and mouth onto the head itself, crisp at every size. Nothing can slip through the skin this way, whatever the pose.
/// Everything is measured on the resting head, seen from the front; the right half is computed and mirrored.
/// </summary>
static class FaceSurface
{
    public static readonly Surface Surface = new("face", """
        uniform vec4 headTurn;                      // from the world to the resting head
        uniform vec4 eyeAt, eyeSize;                // middle and outward turn; radii and lashes
        uniform vec4 lookRight, lookLeft;           // where the iris points in the eye's own frame, and the pupil's size
        uniform vec4 lidsRight, lidsLeft;           // upper and lower edge as angles, tilt, iris size
        uniform vec4 irisColour, irisDeep, lineColour, browColour, blush;
        uniform vec4 brow, browRight, browLeft;     // height, length, thickness; raise, tilt, bend
        uniform vec4 mouthAt;                       // middle and scale
        uniform vec4 mouth, teeth;                  // width, opening, smile, roundness; upper teeth, tongue, share of the upper lip, crookedness
        uniform vec4 cheek;                         // place, radius, strength
        uniform float night;                        // 1: only eyes and brows

        vec3 turnBy(vec4 q, vec3 v) { return v + 2.0 * cross(q.xyz, cross(q.xyz, v) + q.w * v); }
        float cover(float d, float soft) { return smoothstep(soft, -soft, d); }

        void paintEye(inout Paint p, vec3 at, float side, float soft, vec3 toEye, vec3 toSun)
        {
            vec4 look = side > 0.0 ? lookRight : lookLeft, lids = side > 0.0 ? lidsRight : lidsLeft;
            vec3 q = at - eyeAt.xyz;
            float s = sin(eyeAt.w), c = cos(eyeAt.w);
            q = vec3(q.x * c - q.z * s, q.y, q.x * s + q.z * c) / eyeSize.xyz;
            if (q.z < 0.0 || dot(q, q) > 1.7) return;
            soft /= eyeSize.y;
            vec3 n = normalize(q);
            float up = atan(n.y + lids.z * n.x, n.z * 0.8 + 0.2);
            // An ellipse from the front, and no further round the side than a ball shows of itself.
            float rim = max(length(q.xy) - 0.92, acos(clamp(n.z, 0.0, 1.0)) - 1.13);
            float below = lids.x - up, above = up - lids.y;
            float d = max(rim, max(-below, -above));

            // The line around the eye is heavier above, where the lashes are.
            float line = mix(0.035, 0.10, smoothstep(-0.2, 0.5, n.y + 0.15 * n.x))
                + eyeSize.w * 0.12 * smoothstep(0.35, 0.9, n.x) * smoothstep(-0.1, 0.3, n.y) * smoothstep(0.75, 0.3, n.y);
            if (d > line + soft) return;
            vec3 white = mix(vec3(0.74, 0.72, 0.90), vec3(1.0, 0.995, 0.98), smoothstep(-0.02, 0.34, min(below, -rim * 1.5 + 0.08)));
            vec3 way = normalize(vec3(look.xy, 1.0));
            float off = acos(clamp(dot(n, way), -1.0, 1.0));
            vec3 iris = mix(irisDeep.rgb, irisColour.rgb, smoothstep(0.25, -0.45, n.y - way.y) * 0.9 + 0.1);
            iris += 0.25 * smoothstep(lids.w, lids.w * 0.5, off) * smoothstep(0.0, -0.5, n.y - way.y);
            iris = mix(iris, irisDeep.rgb * 0.45, smoothstep(lids.w * 0.84 - soft, lids.w * 0.9 + soft, off));
            iris = mix(iris, vec3(0.09, 0.05, 0.14), cover(off - lids.w * look.z, soft));
            vec3 ball = mix(white, iris, cover(off - lids.w, soft));
            ball *= mix(0.72, 1.0, smoothstep(0.0, 0.22, below));
            // The window's reflection stays on the side of the light, and near the pupil: that is what makes an eye look alive.
            vec3 shine = normalize(vec3(way.xy * 0.55 + vec2(clamp(toSun.x * side, -0.3, 0.3), 0.30), 1.0));
            ball = mix(ball, vec3(1), cover(length((n - shine) * vec3(1.0, 0.9, 1.0)) - 0.19, soft));
            vec3 small = normalize(vec3(way.xy * 0.8 - vec2(clamp(toSun.x * side, -0.26, 0.26), 0.26), 1.0));
            ball = mix(ball, vec3(1), 0.85 * cover(length(n - small) - 0.075, soft));

            vec3 colour = mix(lineColour.rgb, ball, cover(d + soft, soft));
            float shown = cover(d - line, soft);
            p.colour.rgb = mix(p.colour.rgb, colour, shown);
            p.even = max(p.even, shown * 0.85);
            p.gloss *= 1.0 - shown;
        }

        void paintBrow(inout Paint p, vec3 at, float side, float soft)
        {
            vec4 b = side > 0.0 ? browRight : browLeft;
            vec2 m = at.xy - eyeAt.xy - vec2(0.0, brow.x + b.x * eyeSize.y);
            float s = sin(b.y), c = cos(b.y);
            m = vec2(m.x * c + m.y * s, m.y * c - m.x * s);
            float along = clamp(m.x / brow.y, -1.0, 1.0);
            float thick = brow.z * (1.0 - 0.35 * along * along - 0.15 * along);
            float d = length(m - vec2(along * brow.y, -b.z * along * along * brow.y)) - thick;
            float shown = cover(d, soft);
            p.colour.rgb = mix(p.colour.rgb, browColour.rgb * (1.0 + 0.35 * smoothstep(0.0, -thick, d)), shown);
            p.gloss *= 1.0 - shown;
        }

        // The lips' height at x: upper in x, lower in y.
        vec2 lips(float x)
        {
            float t = clamp(x / mouth.x, -1.0, 1.0);
            float open = mouth.y * pow(max(1.0 - t * t, 0.0), mix(0.8, 0.5, mouth.w));
            float middle = mouth.z * (t * t - 0.4) + teeth.w * t + 0.2 * mouth.y;
            return vec2(middle + open * teeth.z, middle - open * (1.0 - teeth.z));
        }

        void paintMouth(inout Paint p, vec3 at, float soft, vec3 toEye)
        {
            vec2 m = (at.xy - mouthAt.xy) / mouthAt.w;
            soft /= mouthAt.w;
            if (abs(m.x) > 2.0 || abs(m.y) > 2.2 || at.z < mouthAt.z - mouthAt.w * 2.0) return;
            vec2 l = lips(m.x), next = lips(m.x + 0.02);
            vec2 slope = (next - l) / 0.02;
            vec2 apart = vec2(m.y - l.x, l.y - m.y) / sqrt(1.0 + min(slope * slope, 9.0));
            float d = max(apart.x, apart.y);
            float corner = lips(mouth.x).x;
            if (abs(m.x) > mouth.x) d = length(vec2(abs(m.x) - mouth.x, m.y - corner - 2.0 * teeth.w * min(sign(m.x), 0.0)));
            // A round mouth is an ellipse, whose ends are steep.
            float centre = lips(0.0).x - mouth.y * teeth.z;
            vec2 radii = vec2(mouth.x, max(mouth.y * (m.y > centre ? teeth.z : 1.0 - teeth.z), 0.02));
            vec2 e = vec2(m.x, m.y - centre) / radii;
            float ring = (length(e) - 1.0) * length(e) / max(length(e / radii), 1e-4);
            d = mix(d, ring, smoothstep(0.3, 0.9, mouth.w) * smoothstep(0.05, 0.25, mouth.y));
            float line = 0.075;
            if (d > line * 2.0 + soft) return;
            // Looking in from the side shows more of the far wall.
            vec2 inner = m - toEye.xy / max(toEye.z, 0.35) * 0.35;
            vec2 il = lips(inner.x);
            vec3 hole = mix(vec3(0.50, 0.10, 0.18), vec3(0.28, 0.04, 0.12), smoothstep(-0.1, 0.5, inner.y - il.y));
            float depth = il.x - il.y;
            vec2 tongue = vec2(inner.x / (mouth.x * 0.72), (inner.y - il.y) / max(depth * 0.5 * teeth.y, 0.01));
            hole = mix(hole, mix(vec3(0.93, 0.36, 0.42), vec3(1.0, 0.52, 0.54), smoothstep(0.4, 1.0, tongue.y)), cover((length(tongue) - 1.0) * 0.3, soft) * step(0.01, teeth.y));
            vec2 front = m - toEye.xy / max(toEye.z, 0.35) * 0.08;
            float bite = lips(front.x).x - front.y;
            hole = mix(hole, vec3(1.0, 0.99, 0.95), cover(max(bite - teeth.x * (1.0 - 0.3 * pow(front.x / mouth.x, 2.0)), abs(front.x) - mouth.x * 0.86), soft) * step(0.01, teeth.x));
            hole *= mix(0.6, 1.0, smoothstep(0.0, 0.14, -apart.x));
            vec3 colour = mix(lineColour.rgb, hole, cover(d + 0.01, soft));
            float shown = cover(d - line, soft);
            p.colour.rgb = mix(p.colour.rgb, colour, shown);
            p.gloss *= 1.0 - shown;
            p.even = max(p.even, shown * 0.6);
        }

        void paint(inout Paint p)
        {
            float soft = 0.6 * length(vec2(length(dFdx(atLocal)), length(dFdy(atLocal))));
            vec3 toEye = turnBy(headTurn, normalize(eye - atWorld)), toSun = turnBy(headTurn, sunWay);
            float side = atLocal.x < 0.0 ? -1.0 : 1.0;
            vec3 at = vec3(abs(atLocal.x), atLocal.yz);
            float red = smoothstep(1.0, 0.2, length((at.xy - cheek.xy) / vec2(1.2, 1.0)) / cheek.z) * cheek.w;
            if (night < 0.5)
            {
                p.colour.rgb = mix(p.colour.rgb, blush.rgb, red * 0.6 * step(0.0, p.normal.z * 0.0 + atLocal.z));
                paintMouth(p, atLocal, soft, toEye);
            }
            else
            {
                p.colour.rgb = vec3(0.118, 0.09, 0.188);
                p.even = 1.0;
                p.gloss = 0.0;
            }
            paintEye(p, at, side, soft, toEye, toSun);
            if (atLocal.z > 0.0) paintBrow(p, at, side, soft);
        }
        """, """
        uniform vec4 mouthAt, mouth;
        void shape(inout vec3 place, inout vec3 normal)
        {
            // The jaw sinks under an open mouth.
            vec3 d = (place - mouthAt.xyz + vec3(0.0, mouthAt.w * 0.8, 0.0)) / (mouthAt.w * 1.5);
            place.y -= mouthAt.w * 0.3 * mouth.y * exp(-dot(d, d) * 1.5) * step(0.0, place.z);
        }
        """);
}
