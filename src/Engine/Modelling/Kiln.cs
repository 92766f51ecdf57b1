/*
 * Bake turns the clay's recipe into a key, looks it up in Ready, and on a miss gives DiskCache the
 * steps to build the mesh (Nets, then Thinning), write it and read it back. Write and Read must
 * mirror each other step by step, because the stored bytes hold counts but no names or types.
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Engine.Content;

namespace Engine.Modelling;

/// <summary>Makes each mesh of clay only once. After that it comes from memory, and after a restart from the disk.</summary>
static class Kiln
{
    /// <summary>Raise the number when the way of making meshes changes, so that old files aren't used any more.</summary>
    const string Kind = "body13";

    static readonly ConcurrentDictionary<ulong, Lazy<Mesh>> Ready = new();

    public static Mesh Bake(Clay clay, string name)
    {
        var key = Key(clay);
        // Threads that race here may each create a Lazy, but only the stored one runs. The name
        // isn't in the key, so equal recipes share the mesh under the first name.
        return Ready.GetOrAdd(key, _ => new(() => Mesh.Later(name, () => DiskCache.Of(Kind, key, () => Thinning.Thin(Nets.Mesh(clay, name), clay.Cell), Write, from => Read(from, name))))).Value;
    }

    /// <summary>The same recipe always gives the same key.</summary>
    static ulong Key(Clay clay)
    {
        var recipe = new MemoryStream();
        using var to = new BinaryWriter(recipe);
        Put<float>(to, [clay.Cell, clay.Bend]);
        foreach (var (name, place) in clay.Bones)
        {
            to.Write(name);
            Put<float>(to, [place.X, place.Y, place.Z]);
        }
        // Order counts, since melting depends on it. A new Lump property that affects the mesh
        // must be added here, or different clays would get the same key.
        foreach (var l in clay.Lumps)
        {
            to.Write(l.Only);
            Put<float>(to, [(float)l.Use, (float)l.Form, l.Bone, l.A.X, l.A.Y, l.A.Z, l.B.X, l.B.Y, l.B.Z, l.Size.X, l.Size.Y, l.Size.Z,
                l.Turn.X, l.Turn.Y, l.Turn.Z, l.Turn.W, l.Radius, l.EndRadius, l.Melt, l.Color.R, l.Color.G, l.Color.B, l.Color.A]);
        }
        // GetBuffer also returns spare capacity, so only the written length may be used.
        return DiskCache.Key(recipe.GetBuffer().AsSpan(0, (int)recipe.Length));
    }

    static void Write(BinaryWriter to, Mesh mesh)
    {
        Put(to, mesh.Positions);
        Put(to, mesh.Normals);
        Put(to, mesh.Spots);
        Put(to, mesh.Colors);
        Put(to, mesh.Patches);
        Put(to, mesh.Openness);
        to.Write(mesh.Parts.Length);
        foreach (var part in mesh.Parts) Put(to, part);
        Put(to, mesh.Skin!.ToBone);
        Put(to, mesh.Skin.Shares);
        // No count is written for the names; Read takes one name per ToBone matrix.
        foreach (var bone in mesh.Skin.Bones) to.Write(bone);
    }

    static Mesh Read(BinaryReader from, string name)
    {
        // Initializers run in written order, which must stay that of Write.
        var mesh = new Mesh
        {
            Name = name, Positions = Take<Vector3>(from), Normals = Take<Vector3>(from), Spots = Take<Vector2>(from),
            Colors = Take<Color>(from), Patches = Take<Patch>(from), Openness = Take<float>(from), Parts = new int[from.ReadInt32()][],
        };
        for (var i = 0; i < mesh.Parts.Length; i++) mesh.Parts[i] = Take<int>(from);
        var (toBone, shares) = (Take<Matrix4x4>(from), Take<BoneShare>(from));
        mesh.Skin = new([.. toBone.Select(_ => from.ReadString())], toBone, shares);
        return mesh;
    }

    static void Put<T>(BinaryWriter to, ReadOnlySpan<T> values) where T : unmanaged
    {
        // This counts elements, not bytes: three floats give 3, then 12 bytes.
        to.Write(values.Length);
        to.Write(MemoryMarshal.AsBytes(values));
    }

    static void Put<T>(BinaryWriter to, T[] values) where T : unmanaged => Put<T>(to, values.AsSpan());

    static T[] Take<T>(BinaryReader from) where T : unmanaged
    {
        var values = new T[from.ReadInt32()];
        // A file that ends too early throws here.
        from.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }
}
