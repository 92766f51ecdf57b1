using Game.Input.Pads;

namespace Places.Showrooms.HippoMarket;

/// <summary>One arrangement of pads in the stall, and what a tap on them does with the hippo.</summary>
public abstract class Shelf : Component
{
    const float TimeToHide = 1.3f;

    bool filled;

    public Hippo Hippo { get; set; } = null!;
    /// <summary>Lies over everything else. Flying things belong here.</summary>
    public SceneObject Air { get; set; } = null!;
    public PadGroupController Pads { get; set; } = null!;
    public bool IsOpen { get; private set; }

    public void Open(bool open)
    {
        if (open == IsOpen) return;
        IsOpen = open;
        if (open)
        {
            Object.Active = true;
            if (!filled) Fill();
            filled = true;
            ShowPads();
            Opened();
            return;
        }
        HidePads();
        Closed();
        After(TimeToHide, () => { if (!IsOpen) Object.Active = false; });
    }

    protected abstract void Fill();
    protected virtual void ShowPads() => Pads.ShowAll(PadGroupAnimationType.Line);
    protected virtual void HidePads() => Pads.HideAll(PadGroupAnimationType.Line);
    protected virtual void Opened() { }
    protected virtual void Closed() { }

    protected void Play(string sound) => Air.PlayOnce(sound);

    protected void Burst(Vector3 place, string picture, Color? color = null, int count = 16)
    {
        // The effect was made for the world, in metres. Here 100 pixels are a metre.
        var burst = new SceneObject("Burst", Air) { Position = place, LocalScale = new(100) };
        burst.Add<ParticleSource>(p =>
        {
            (p.Picture, p.Colors, p.Loop, p.RemovesItself) = (Media.Find<Picture>(picture), color is { } one ? [one] : Game.Effects.Recipes.Party, false, true);
            p.Bursts = [new(0, count)];
            p.Seconds = 0.2f;
            p.Life = (0.6f, 1.2f);
            p.Speed = (2, 6);
            p.Drag = 2;
            (p.Size, p.Spin, p.Angle) = ((0.35f, 0.7f), (-160, 160), (-30, 30));
            (p.Shape, p.SizeOverLife) = (EmitShape.Ring(0.6f), Curve.Smooth((0, 0.4f), (0.2f, 1), (1, 0)));
        });
    }
}
