namespace Game.Ui.Result.Elements;

/// <summary>A gift box that hops and whose lid flies up, so that something looks out.</summary>
public sealed class GiftBoxAnimationController : Component
{
    const float Jump = 92, Every = 1.5f, LidAt = 188, GuestAt = 22;

    SceneObject lid = null!, guest = null!, shine = null!;
    Speaker source = null!;
    float wait;
    bool open;

    public override void OnWake()
    {
        shine = Object.AddImage(Pictures.Glow, 0, 120).Object;
        (shine.Get<Image>()!.Tint, shine.Get<Image>()!.Glow) = (Color.Of("#FFF0A0"), 0.8f);
        (guest, _, lid) = (Part(Pictures.ToyHead), Part(Pictures.ResultGiftBox), Part(Pictures.ResultGiftLid));
        source = Object.Add<Speaker>();
        Close();

        SceneObject Part(string picture)
        {
            var part = Object.AddImage(picture);
            part.Box.Pivot = new(0.5f, 0);
            part.Object.LocalPosition = default;
            return part.Object;
        }
    }

    public void Close()
    {
        open = false;
        wait = 0.4f;
        foreach (var part in new[] { Object, lid, guest, shine }) part.StopMotion();
        (lid.LocalPosition, lid.LocalAngles) = (new(0, LidAt, 0), default);
        (guest.LocalPosition, shine.LocalScale) = (new(0, GuestAt, 0), Vector3.Zero);
    }

    public override void OnFrame()
    {
        if (open || (wait -= Clock.Delta) > 0) return;
        wait = Every;
        source.PlayOnce(Media.Find<Sound>(World.Looks.Of([Sounds.Boing_1, Sounds.Boing_2])), 0.5f);
        Object.Punch(new Vector3(0.12f, -0.16f, 0), 1);
        Hop(lid, LidAt, Jump);
        Hop(guest, GuestAt, Jump);
    }

    static void Hop(SceneObject part, float rest, float height)
    {
        part.MoveY(rest + height, 0.22f, local: true).Ease(Ease.QuadOut);
        part.MoveY(rest, 0.3f, local: true).Delay(0.75f).Ease(Ease.BounceOut);
    }

    /// <summary>False when it is open already.</summary>
    public bool OpenBox()
    {
        if (open) return false;
        Close();
        open = true;
        Object.Punch(new Vector3(0.2f, -0.25f, 0), 0.9f);
        // Out of the picture, so that it doesn't hang before the words.
        lid.MoveTo(new(360, 1050, 0), 0.9f, local: true).Ease(Ease.QuadOut);
        lid.TurnBy(new(0, 0, -330), 0.9f).Ease(Ease.Linear);
        shine.ScaleTo(3.2f, 0.4f).Ease(Ease.BackOut);
        guest.MoveY(GuestAt + 150, 0.35f, local: true).Ease(Ease.BackOut);
        AnimatorFx(Sounds.Win);
        AnimatorParticles();
        return true;
    }

    public void AnimatorFx(string soundId) => source.PlayOnce(Media.Find<Sound>(soundId));

    public void AnimatorParticles() => WindowBursts.Party.Create(Object).LocalPosition = new(0, 200, 0);
}
