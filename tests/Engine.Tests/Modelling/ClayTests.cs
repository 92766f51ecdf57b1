namespace Engine.Tests.Modelling;

public class ClayTests : IDisposable
{
    readonly string before = App.DataFolder, folder = Directory.CreateTempSubdirectory("clay").FullName;

    public ClayTests() => App.DataFolder = folder;

    public void Dispose()
    {
        App.DataFolder = before;
        Directory.Delete(folder, true);
        GC.SuppressFinalize(this);
    }

    static Clay Arm(float thick) 
    {
        var clay = new Clay([("Upper", new(0, 0, 0)), ("Lower", new(0.4f, 0, 0)), ("End", new(0.8f, 0, 0))]) { Cell = 0.02f };
        clay.Flesh(Color.Of("#FF0000")).Chain(("Upper", thick), ("Lower", thick), ("End", thick));
        clay.Patch(Color.Of("#00FF00")).Ball("End", default, new(0.15f));
        clay.Fine().Ball("End", default, new(0.2f));
        return clay;
    }

    /// <summary>The skin is closed, has the volume of its pieces and lies on them, and each end moves with its own bone.</summary>
    [Fact]
    public void Lumps_become_one_closed_skin_on_bones()
    {
        var mesh = Arm(0.1f).Bake();
        var upper = 0f;
        for (var i = 0; i < mesh.Positions.Length; i++)
        {
            var p = mesh.Positions[i];
            var on = new Vector3(Math.Clamp(p.X, 0, 0.8f), 0, 0);
            Assert.InRange((p - on).Length(), 0.096f, 0.104f);
            Assert.True(Vector3.Dot(mesh.Normals[i], Vector3.Normalize(p - on)) > 0.97f);
            var share = mesh.Skin!.Shares[i];
            Assert.Equal(1, Vector4.Dot(share.Weights, Vector4.One), 3);
            if (p.X < 0.2f) Assert.Equal(0, share.A);
            if (p.X > 0.6f) Assert.Equal(1, share.A);
            if (p.X < 0.05f) upper++;
            Assert.Equal((p - new Vector3(0.8f, 0, 0)).Length() < 0.149f, mesh.Patches[i].Inside > 0.0005f);
        }
        Assert.True(upper > 50);
    }

    [Fact]
    public void All_cores_work_on_a_skin_and_it_is_the_same_each_time()
    {
        var (first, second) = (Nets.Mesh(Arm(0.1f), ""), Nets.Mesh(Arm(0.1f), ""));
        Assert.Equal(first.Positions, second.Positions);
        Assert.Equal(first.Parts, second.Parts);
        Assert.Equal(first.Skin!.Shares, second.Skin!.Shares);
    }

    [Fact]
    public void Equal_bodies_are_made_only_once()
    {
        var first = Arm(0.1f).Bake();
        Assert.Same(first, Arm(0.1f).Bake());
        Assert.NotSame(first, Arm(0.12f).Bake());
    }

    [Fact]
    public void A_mesh_is_made_while_the_scene_is_built()
    {
        using var kiln = new ManualResetEventSlim();
        var (made, mesh) = (Arm(0.1f).Bake(), new Mesh());
        // The world has a thread of its own. Workers make their meshes themselves.
        var world = new Thread(() => mesh = Mesh.Later("Arm", () => { kiln.Wait(); return made; }));
        world.Start();
        world.Join();
        Assert.False(mesh.Ready);
        kiln.Set();
        mesh.Colors = [];
        Assert.Equal((made.Positions, made.Skin, 0), (mesh.Positions, mesh.Skin, mesh.Colors.Length));
    }
}
