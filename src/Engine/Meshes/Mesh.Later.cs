namespace Engine.Meshes;

/// <summary>A mesh that takes long to make: a worker makes it while the scene is built. Whoever asks for its corners first waits for them.</summary>
public sealed partial class Mesh
{
    volatile Task<Mesh>? maker;

    /// <summary>False while a worker still makes it.</summary>
    internal bool Ready => maker is not { IsCompleted: false };

    internal static Mesh Later(string name, Func<Mesh> make) =>
        // A worker who needs a mesh makes it himself.
        Thread.CurrentThread.IsThreadPoolThread ? make() : new() { Name = name, maker = Task.Run(make) };

    void Await()
    {
        // While the corners are taken over, the properties call this, too.
        if (maker is not { } task || Monitor.IsEntered(task)) return;
        lock (task)
        {
            if (maker is null) return;
            var made = task.GetAwaiter().GetResult();
            (Positions, Normals, Spots, Colors) = (made.Positions, made.Normals, made.Spots, made.Colors);
            (Patches, Openness, Parts, Skin) = (made.Patches, made.Openness, made.Parts, made.Skin);
            maker = null;
        }
    }
}
