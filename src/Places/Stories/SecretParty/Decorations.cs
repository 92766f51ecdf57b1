using Game.Edu.Slots;

namespace Places.Stories.SecretParty;

/// <summary>What hangs there when the light goes on again: flags and balloons.</summary>
public sealed class Decorations : Component
{
    static readonly string[] Colors = ["#FF6F8A", "#FFC94D", "#6FD08C", "#6FB8FF", "#B98CFF"];

    public override void OnWake()
    {
        static float Hangs(float x) => 2.12f - 0.13f * MathF.Cos(x * 3.5f);
        Object.Show("Ribbon", Forms.Tube([.. Enumerable.Range(-24, 49).Select(i => new Vector3(i * 0.15f, Hangs(i * 0.15f), 0))], _ => 0.008f, 6), default, "#FFF1E2", ink: 0);
        var flag = Forms.Extruded([new(0, -0.17f), new(0.075f, 0), new(-0.075f, 0)], 0.016f, 0.006f);
        for (var i = -17; i <= 17; i++)
        {
            var cloth = Object.Show("Flag", flag, new(i * 0.2f, Hangs(i * 0.2f), 0), Colors[(i + 20) % Colors.Length], ink: 2);
            cloth.LocalAngles = new(0, 0, MathF.Sin(i * 0.7f) * 14);
        }
        foreach (var side in new[] { -1, 1 })
            for (var i = 0; i < 3; i++)
                new SceneObject("Balloon", Object) { LocalPosition = new(side * (1.28f + i * 0.24f), 1.2f + i % 2 * 0.24f, 0.25f) }
                    .Add<Balloon>(b => b.Paint = Colors[(i * 2 + side + 1) % Colors.Length]);
    }

    /// <summary>They are there at once, but drop down into the picture.</summary>
    public void Show()
    {
        Object.Active = true;
        var place = Object.LocalPosition;
        Object.Value(0.7f, 0, 0.9f, up => Object.LocalPosition = place with { Y = up }).Ease(Ease.BounceOut);
    }
}
