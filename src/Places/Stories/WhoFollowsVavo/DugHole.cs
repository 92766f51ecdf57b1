using Places.Playground;

namespace Places.Stories.WhoFollowsVavo;

/// <summary>At first only a bald patch in the lawn. The deeper it becomes, the higher is the heap behind it.</summary>
public sealed class DugHole : Component
{
    static readonly float[] Wide = [0.32f, 0.58f, 0.82f, 1];

    SceneObject mud = null!, heap = null!, worm = null!;
    ParticleSource earth = null!;
    int deep;

    public override void OnWake()
    {
        Pitfalls.Hole(mud = new("Mud", Object));
        (mud.Active, mud.LocalScale) = (true, new(Wide[0], 1, Wide[0]));
        heap = new("Heap", Object) { LocalPosition = new(-0.16f, -0.03f, 0.8f), LocalScale = default };
        heap.Show("Earth", Forms.Ball(0.32f, 28), default, "#9A6543").LocalScale = new(1.25f, 0.75f, 0.7f);
        heap.Show("Clod", Forms.Ball(0.14f, 18), new(0.3f, 0.1f, -0.14f), "#A9714A").LocalScale = new(1, 0.8f, 1);
        heap.Show("Clod", Forms.Ball(0.1f, 18), new(-0.32f, 0.07f, -0.16f), "#8B5A3C").LocalScale = new(1, 0.8f, 1);
        PutWorm();
        earth = new SceneObject("Clods", Object) { LocalPosition = new(0, 0.08f, 0) }.Add<ParticleSource>(p =>
        {
            (p.PlaysItself, p.Picture, p.Colors) = (false, Media.Find<Picture>(Pictures.Ball), [Color.Of("#9A6543"), Color.Of("#7A4C33"), Color.Of("#B98257")]);
            (p.Shape, p.Speed, p.Pull) = (EmitShape.Fan(70, 0.2f), (1.4f, 3), new(0, -6, 0));
            (p.Life, p.Size) = ((0.5f, 0.9f), (0.03f, 0.09f));
        });
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.12f, 0.25f), new(0.9f, 0.38f, 1.1f), true));
        Object.Answers(Sounds.Rustle, () => earth.Emit(4));
    }

    /// <summary>It lives below, and looks out of the heap when the hole is deep.</summary>
    void PutWorm()
    {
        const string skin = "#F7909F";
        worm = new("Worm", heap) { LocalPosition = new(0.16f, 0.19f, -0.1f), LocalScale = default };
        worm.Show("Body", Forms.Tube([new(0, -0.08f, 0), new(-0.01f, 0.02f, 0), new(0.02f, 0.1f, 0), new(0.005f, 0.17f, -0.01f)], _ => 0.036f, 14), default, skin, ink: 3);
        worm.Show("Head", Forms.Ball(0.05f, 18), new(0, 0.19f, -0.015f), skin, ink: 3);
        foreach (var side in new[] { -1, 1 })
        {
            worm.Show("Eye", Forms.Ball(0.017f, 14), new(side * 0.021f, 0.205f, -0.055f), "#FFFFFF", ink: 1);
            worm.Show("Pupil", Forms.Ball(0.009f, 10), new(side * 0.02f, 0.204f, -0.069f), "#4A2418", ink: 0);
        }
        worm.Add<Breathing>();
    }

    /// <summary>One more spadeful.</summary>
    public void Deepen()
    {
        earth.Emit(26);
        if (deep == Wide.Length - 1) return;
        deep++;
        mud.ScaleTo(new Vector3(Wide[deep], 1, Wide[deep]), 0.4f).Ease(Ease.BackOut);
        heap.ScaleTo(deep / (Wide.Length - 1f), 0.5f).Ease(Ease.BackOut);
        if (deep == Wide.Length - 1) worm.ScaleTo(1, 0.5f).Ease(Ease.BackOut);
    }

    public void Finish()
    {
        while (deep < Wide.Length - 1) Deepen();
    }
}
