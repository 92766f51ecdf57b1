using Game.Characters.Looks;

namespace Places.Games.Drawing.ColoringBookGame;

/// <summary>The camera that Red fetches when the page is full. It flashes, and everything is white for a moment.</summary>
public sealed class RedsCamera : Component
{
    SceneObject box = null!;
    Image flash = null!;

    public SceneObject Red { get; set; } = null!;
    public Camera Eye { get; set; } = null!;
    /// <summary>The flat world in which the photo hangs.</summary>
    public SceneObject Board { get; set; } = null!;

    public override void OnWake()
    {
        box = new SceneObject("Camera", Red.Find(Bone.Head)!) { LocalPosition = new(0, -0.17f, 0.3f), Active = false };
        box.Show("Body", Forms.Box(new(0.26f, 0.17f, 0.1f), 0.04f), default, "#6FC3E8", ink: 4);
        box.Show("Lens", Forms.Cylinder(0.06f, 0.08f), new(0, 0, 0.08f), "#43307A", ink: 3).LocalAngles = new(90, 0, 0);
        box.Show("Glass", Forms.Ball(0.038f, 20), new(0, 0, 0.12f), "#BFE9FF", ink: 0, glow: 0.7f);
        box.Show("Flash", Forms.Box(new(0.08f, 0.05f, 0.06f), 0.014f), new(0.07f, 0.105f, 0), "#FFF6D8", ink: 3, glow: 0.5f);
        Object.Add<Canvas>(c => c.Order = 12);
        flash = new SceneObject("Light", Object).Add<Image>(i => { (i.Tint, i.TakesTouches) = (Color.Clear, false); i.Box.Cover(); });
    }

    public void Fetch()
    {
        if (box.Active) return;
        box.Active = true;
        box.LocalScale = default;
        box.ScaleTo(1, 0.5f).Ease(Ease.BackOut);
        Object.PlayOnce(Sounds.Show);
    }

    /// <summary>The photo comes out of it and flies to the cloth over his head.</summary>
    public void Print(Texture photo)
    {
        var print = new SceneObject("Print", Board) { LocalPosition = BlanketTent.PlaceOn(Board, Eye, box.Position), LocalScale = new(0.1f) };
        var size = new Vector2(3.1f, 3.1f * photo.Height / photo.Width);
        new SceneObject("Paper", print) { LocalPosition = new(0, -0.16f, 0) }.Add<Sprite>(s => (s.Picture, s.FixedSize, s.Order) = (new(Texture.White), size + new Vector2(0.3f, 0.62f), 40));
        new SceneObject("Photo", print).Add<Sprite>(s => (s.Picture, s.FixedSize, s.Order) = (new(photo), size, 41));
        print.ScaleTo(1, 1).Ease(Ease.BackOut);
        print.TurnTo(new(0, 0, -7), 1, local: true);
        print.MoveTo(new(5.4f * Screen.Width / Screen.Height - 2.35f, 1.7f, 0), 1, local: true).Ease(Ease.SineBoth);
    }

    public void Flash()
    {
        // The child may also take the photo himself, earlier.
        Fetch();
        Object.Value(1, 0, 0.8f, light => flash.Tint = Color.White.Fade(light));
    }
}
