namespace Engine.Tests.Meshes;

public sealed class StillnessTests : WorldTest
{
    readonly Model model = new SceneObject("Tree").Add<Model>(static m => m.Mesh = Forms.Box(Vector3.One));
    long picture;

    /// <summary>How many pictures it takes until the model rests; null if it never does.</summary>
    int? Wait()
    {
        for (var i = 1; i <= 1000; i++)
        {
            model.Stillness.Look(model, ++picture);
            if (model.Stillness.Rests) return i;
        }
        return null;
    }

    public static TheoryData<string, Action<Model>> Changes => new()
    {
        { "place", static m => m.Object.Position += Vector3.UnitX },
        { "tint", static m => m.Tint = Color.Of("#FF0000") },
        { "colour", static m => m.Material.Color = Color.Of("#FF0000") },
        { "gloss", static m => m.Material.Gloss = 1 },
        { "material", static m => m.Material = new() { Ink = 0 } },
        { "mesh", static m => m.Mesh = Forms.Box(Vector3.One) },
    };

    [Theory, MemberData(nameof(Changes))]
    public void What_changes_after_a_rest_must_rest_longer(string what, Action<Model> change)
    {
        var first = Wait();
        model.Stillness.Picture = 1;
        change(model);
        model.Stillness.Look(model, ++picture);
        Assert.True(model.Stillness.Picture == 0, $"{what}: the still picture shows the old one");
        Assert.True(Wait() > first);
    }

    [Fact]
    public void What_can_change_unseen_never_rests()
    {
        model.Material.Texture = new(1, 1);
        Assert.Null(Wait());
        model.Material = new(new("grass", shape: "void shape(inout vec3 place, inout vec3 normal) { place.x += sin(now); }"));
        Assert.Null(Wait());
        model.Material = new();
        Assert.NotNull(Wait());
        // It was switched off for a while.
        picture++;
        model.Stillness.Look(model, ++picture);
        Assert.False(model.Stillness.Rests);
    }
}
