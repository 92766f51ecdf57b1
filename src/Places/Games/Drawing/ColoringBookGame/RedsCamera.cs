using Game.Characters.Looks;

namespace Places.Games.Drawing.ColoringBookGame;

/// <summary>The camera that Red fetches when the page is full. It flashes, and everything is white for a moment.</summary>
public sealed class RedsCamera : Component
{
    SceneObject box = null!;
    Image flash = null!;

    public SceneObject Red { get; set; } = null!;

    public override void OnWake()
    {
        box = new SceneObject("Camera", Red.Find(Bone.Head)!) { LocalPosition = new(0, -0.17f, 0.3f), Active = false };
        box.Show("Body", Forms.Box(new(0.26f, 0.17f, 0.1f), 0.04f), default, "#6FC3E8", ink: 4);
        box.Show("Lens", Forms.Cylinder(0.06f, 0.08f), new(0, 0, 0.08f), "#43307A", ink: 3).LocalAngles = new(90, 0, 0);
        box.Show("Glass", Forms.Ball(0.038f, 20), new(0, 0, 0.12f), "#BFE9FF", ink: 0, glow: 0.7f);
        box.Show("Flash", Forms.Box(new(0.08f, 0.05f, 0.06f), 0.014f), new(0.07f, 0.105f, 0), "#FFF6D8", ink: 3, glow: 0.5f);
        Object.Add<Speaker>();
        Object.Add<Canvas>(c => c.Order = 12);
        flash = new SceneObject("Light", Object).Add<Image>(i => { (i.Tint, i.TakesTouches) = (Color.Clear, false); i.Box.Cover(); });
    }

    public void Fetch()
    {
        if (box.Active) return;
        box.Active = true;
        box.LocalScale = default;
        box.ScaleTo(1, 0.5f).Ease(Ease.BackOut);
        Object.Get<Speaker>()!.PlayOnce(Media.Find<Sound>(Sounds.Show));
    }

    public void Flash() => Object.Value(1, 0, 0.8f, light => flash.Tint = Color.White.Fade(light));
}
