using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Security.Cryptography;
using Engine.Content;

namespace Engine.Modelling;

/// <summary>Makes meshes of clay once: the second time they come from memory, and after a restart from the disk.</summary>
static class Kiln
{
    /// <summary>Raise it when the meshing itself changes, so that old files are not taken.</summary>
    const int Version = 12;

    static readonly ConcurrentDictionary<string, Lazy<Mesh>> Ready = new();

    public static Mesh Bake(Clay clay, string name)
    {
        var mark = Mark(clay);
        return Ready.GetOrAdd(mark, _ => new(() => FromDisk(mark, name) ?? Make())).Value;

        Mesh Make()
        {
            var mesh = Thinning.Thin(Nets.Mesh(clay, name), clay.Cell);
            ToDisk(mark, mesh);
            return mesh;
        }
    }

    static string File(string mark) => Path.Combine(DiskCache.Folder, "bodies", mark + ".mesh");

    /// <summary>Equal recipes have equal marks.</summary>
    static string Mark(Clay clay)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(MemoryMarshal.AsBytes<float>([Version, clay.Cell, clay.Bend]));
        foreach (var (name, place) in clay.Bones)
        {
            hash.AppendData(System.Text.Encoding.UTF8.GetBytes(name));
            hash.AppendData(MemoryMarshal.AsBytes<float>([place.X, place.Y, place.Z]));
        }
        foreach (var l in clay.Lumps)
        {
            hash.AppendData(System.Text.Encoding.UTF8.GetBytes(l.Only));
            hash.AppendData(MemoryMarshal.AsBytes<float>([(float)l.Use, (float)l.Form, l.Bone, l.A.X, l.A.Y, l.A.Z, l.B.X, l.B.Y, l.B.Z, l.Size.X, l.Size.Y, l.Size.Z,
                l.Turn.X, l.Turn.Y, l.Turn.Z, l.Turn.W, l.Radius, l.EndRadius, l.Melt, l.Color.R, l.Color.G, l.Color.B, l.Color.A]));
        }
        return Convert.ToHexStringLower(hash.GetHashAndReset()[..12]);
    }

    static void ToDisk(string mark, Mesh mesh)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(File(mark))!);
            // Written aside and moved: another process may read at this moment.
            var aside = File(mark) + "." + Environment.ProcessId;
            using (var writer = new BinaryWriter(System.IO.File.Create(aside)))
            {
                Write(writer, mesh.Positions);
                Write(writer, mesh.Normals);
                Write(writer, mesh.Spots);
                Write(writer, mesh.Colors);
                Write(writer, mesh.Patches);
                Write(writer, mesh.Openness);
                writer.Write(mesh.Parts.Length);
                foreach (var part in mesh.Parts) Write(writer, part);
                Write(writer, mesh.Skin!.ToBone);
                Write(writer, mesh.Skin.Shares);
                foreach (var bone in mesh.Skin.Bones) writer.Write(bone);
            }
            System.IO.File.Move(aside, File(mark), true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Warning($"A body could not be kept for the next start: {e.Message}"); }
    }

    static Mesh? FromDisk(string mark, string name)
    {
        if (!System.IO.File.Exists(File(mark))) return null;
        try
        {
            using var reader = new BinaryReader(new MemoryStream(System.IO.File.ReadAllBytes(File(mark))));
            var mesh = new Mesh
            {
                Name = name, Positions = Read<Vector3>(reader), Normals = Read<Vector3>(reader), Spots = Read<Vector2>(reader),
                Colors = Read<Color>(reader), Patches = Read<Patch>(reader), Openness = Read<float>(reader), Parts = new int[reader.ReadInt32()][],
            };
            for (var i = 0; i < mesh.Parts.Length; i++) mesh.Parts[i] = Read<int>(reader);
            var (toBone, shares) = (Read<Matrix4x4>(reader), Read<BoneShare>(reader));
            mesh.Skin = new([.. toBone.Select(_ => reader.ReadString())], toBone, shares);
            return mesh;
        }
        catch (Exception e) when (e is IOException or ArgumentException or OverflowException)
        {
            Log.Warning($"A kept body is broken and is made anew: {e.Message}");
            return null;
        }
    }

    static void Write<T>(BinaryWriter writer, T[] values) where T : unmanaged
    {
        writer.Write(values.Length);
        writer.Write(MemoryMarshal.AsBytes<T>(values));
    }

    static T[] Read<T>(BinaryReader reader) where T : unmanaged
    {
        var values = new T[reader.ReadInt32()];
        reader.BaseStream.ReadExactly(MemoryMarshal.AsBytes(values.AsSpan()));
        return values;
    }
}
