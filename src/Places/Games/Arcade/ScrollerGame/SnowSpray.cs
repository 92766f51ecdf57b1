namespace Places.Games.Arcade.ScrollerGame;

/// <summary>His feet throw up a little snow, his landing more, and his belly most of all.</summary>
public sealed class SnowSpray : Component
{
    ParticleSource spray = null!;
    bool lies;

    public override void OnWake()
    {
        spray = new SceneObject("Spray").Add<ParticleSource>(p =>
        {
            (p.Picture, p.Order, p.PlaysItself) = (Media.Find<Picture>(Pictures.Puff), 12, false);
            p.Shape = EmitShape.Fan(70, 0.06f);
            p.Speed = (0.6f, 1.8f);
            p.Drag = 1;
            p.Pull = new(-1.5f, -4, 0);
            p.Life = (0.3f, 0.55f);
            (p.Size, p.SizeOverLife, p.ColorOverLife) = ((0.06f, 0.16f), Curve.Smooth((0, 0.6f), (0.4f, 1), (1, 0.7f)), Gradient.Of("#FFFFFF #FFFFFFE0 #FFFFFF00"));
        });
        spray.Object.Angles = new(0, 0, 34);
        Object.Get<CharacterAnimationController>()!.OnAnimatorEvent += Heard;
    }

    void Heard(string moment)
    {
        lies &= moment != "StopMove";
        if (moment is "Step" or "Landed") Throw(moment == "Step" ? 3 : 14);
        if (moment != "Bump") return;
        lies = true;
        Throw(24);
    }

    void Throw(int much) => spray.Emit(much, Object.Position with { Z = -0.2f });

    public override void OnFrame()
    {
        if (lies) Throw(1);
    }
}
