/*
 * Builds closed meshes and compares their volume, summed from their triangles, with the volume
 * known from geometry, while checking the winding against the normals.
 */
namespace Engine.Tests.Meshes;

public class FormsTests
{
    static readonly Vector2[] Square = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)];

    /// <summary>
    /// The capsule's 4 is its whole height: a cylinder of 2 gives 6.28 and the two half balls 4.19.
    /// The tube has round ends too: 1.57 + 0.52 = 2.09.
    /// </summary>
    public static TheoryData<string, Mesh, float> Closed => new()
    {
        { "ball", Forms.Ball(1, 64), 4.19f }, { "capsule", Forms.Capsule(1, 4, 64), 10.47f }, { "cylinder", Forms.Cylinder(1, 2, 0, 64), 6.28f },
        { "cone", Forms.Cone(1, 3, 0, 0, 64), 3.14f }, { "box", Forms.Box(new(1, 2, 3), 0.02f), 6 }, { "plate", Forms.Extruded(Square, 0.5f, 0.01f), 2 },
        { "tube", Forms.Tube([new(0, 0, 0), new(1, 0, 0), new(2, 0, 0)], _ => 0.5f, 64), 2.09f },
    };

    /// <summary>The volume is right only when the shape is closed and every triangle faces outwards.</summary>
    [Theory, MemberData(nameof(Closed))]
    public void Forms_are_closed_and_face_outwards(string name, Mesh mesh, float volume)
    {
        var sum = 0f;
        var t = mesh.Parts[0];
        for (var i = 0; i < t.Length; i += 3)
        {
            var (a, b, c) = (mesh.Positions[t[i]], mesh.Positions[t[i + 1]], mesh.Positions[t[i + 2]]);
            // Signed volume of the tetrahedron between the origin and the triangle; parts outside
            // the shape cancel out.
            sum += Vector3.Dot(a, Vector3.Cross(b, c)) / 6;
            Assert.True(Vector3.Dot(Vector3.Cross(b - a, c - a), mesh.Normals[t[i]]) > 0, $"{name}: a normal points inwards");
        }
        Assert.InRange(sum, volume * 0.97f, volume * 1.03f);
    }
}
