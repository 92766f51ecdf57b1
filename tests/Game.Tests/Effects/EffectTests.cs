using Game.Effects;

namespace Game.Tests.Effects;

public sealed class EffectTests : GameTest
{
    public EffectTests() => new SceneObject("Heart").Add<CoroutineService>();

    [Theory]
    [InlineData("Quadratic", 0.125f)]
    [InlineData("Cubic", 0.0625f)]
    [InlineData("Quartic", 0.03125f)]
    [InlineData("Quintic", 0.015625f)]
    [InlineData("Sinusoidal", 0.1464466f)]
    [InlineData("Exponential", 0.015625f)]
    [InlineData("Circular", 0.0669873f)]
    [InlineData("Elastic", 0)]
    [InlineData("Back", -0.0996818f)]
    [InlineData("Bounce", 0.1171875f)]
    public void Curves_go_from_0_to_1(string family, float quarter)
    {
        var type = typeof(EasingFunctions).GetNestedType(family)!;
        float At(string side, float k) => (float)type.GetMethod(side)!.Invoke(null, [k])!;
        foreach (var side in new[] { "In", "Out", "InOut" }) Assert.Equal((0, 1), (At(side, 0), At(side, 1)), (a, b) => MathF.Abs(a.Item1 - b.Item1) + MathF.Abs(a.Item2 - b.Item2) < 0.002f);
        Assert.Equal(quarter, At("InOut", 0.25f), 5);
        Assert.Equal(1, At("In", 0.3f) + At("Out", 0.7f), 5);
    }

    [Fact]
    public void A_thing_pops_up_to_its_size()
    {
        var ends = 0;
        var bump = new SceneObject("Star") { LocalScale = new(2) }.Add<BumpEffect>();
        bump.OnEffectComplete += _ => ends++;
        World.Step();
        bump.Bump();
        Assert.Equal(0.6f, bump.Object.LocalScale.X, 0.1f);
        Steps(4);
        Assert.True(bump.Object.LocalScale.X > 2.4f);
        // A second effect replaces the first.
        bump.Bump(0.5f);
        bump.Bump(0.5f);
        Steps(40);
        Assert.Equal((new(1), 1), (bump.Object.LocalScale, ends));
        bump.BumpOut();
        Steps(10);
        Assert.Equal((default, 2), (bump.Object.LocalScale, ends));
        bump.Bump();
        bump.Reset(new(3));
        Steps(40);
        Assert.Equal((new(3), 2), (bump.Object.LocalScale, ends));
    }

    [Fact]
    public void Moves_end_exactly_and_can_be_cancelled()
    {
        var ends = 0;
        var move = new SceneObject("Card") { Position = new(1, 2, 3) }.Add<MoveEffect>(m => m.targetPoint = new(0, 9, 0));
        move.OnEffectComplete += _ => ends++;
        World.Step();
        move.MoveFrom();
        Assert.True(move.Object.Position.Y > 4);
        Steps(35);
        Assert.Equal((new(1, 2, 3), 1), (move.Object.Position, ends));
        move.MoveTo(new(5, 2, 3), 2);
        Steps(14);
        move.Cancel();
        Steps(35);
        Assert.Equal((3f, 1), (move.Object.Position.X, ends), (a, b) => MathF.Abs(a.Item1 - b.Item1) < 0.1f && a.Item2 == b.Item2);
    }

    [Fact]
    public void An_effect_leaves_when_it_is_over()
    {
        var player = new SceneObject("Effects").Add<EffectsPlayerService>();
        var burst = new Template("Burst", () => new SceneObject("Burst").Add<ParticleSource>(p => (p.Bursts, p.Loop, p.Life) = ([(0, 3)], false, 0.5f)).Object);
        var effect = player.CreateEffect(burst, new(1, 2, 3), autoRemove: true);
        Assert.Equal(new(1, 2, 3), effect!.Position);
        Steps(60);
        Assert.NotNull(effect.Alive());
        Steps(100);
        Assert.Null(effect.Alive());

        effect = player.CreateEffect(burst, default, autoRemove: true)!;
        Steps(2);
        effect.Active = false;
        Steps(2);
        Assert.Null(effect.Alive());
        Assert.Null(player.CreateEffect(null, default, autoRemove: true));
    }
}
