namespace Places.Games.Drawing.PaintLandGame;

/// <summary>A mole who has been waiting for the sun, and has bought sunglasses.</summary>
sealed class SunnyMole : Component, IPress
{
    const float Deep = -0.62f;

    SceneObject body = null!, glasses = null!;
    bool up;

    public override void OnWake()
    {
        body = new SceneObject("Body", Object) { LocalPosition = new(0, Deep, 0), Active = false };
        body.Show("Belly", Forms.Capsule(0.19f, 0.62f, 28), new(0, 0.2f, 0), "#6B5878");
        body.Show("Bib", Forms.Ball(0.15f, 24), new(0, 0.13f, -0.09f), "#BBA6C4", ink: 0).LocalScale = new(0.85f, 1.2f, 0.75f);
        body.Show("Snout", Forms.Capsule(0.07f, 0.2f, 20), new(0, 0.33f, -0.2f), "#8A7498", ink: 3).LocalAngles = new(80, 0, 0);
        body.Show("Nose", Forms.Ball(0.052f, 20), new(0, 0.345f, -0.31f), "#FF8FA6", ink: 3).Get<Model>()!.Material.Gloss = 0.6f;
        foreach (var side in new[] { -1, 1 })
        {
            body.Show("Paw", Forms.Ball(0.075f, 18), new(side * 0.19f, 0.1f, -0.12f), "#FFB3C0", ink: 3).LocalScale = new(1.1f, 0.7f, 1);
            body.Show("Cheek", Forms.Ball(0.035f, 14), new(side * 0.13f, 0.3f, -0.15f), "#F59DB4", ink: 0).LocalScale = new(1, 1, 0.4f);
        }
        glasses = new SceneObject("Sunglasses", body) { LocalPosition = new(0, 0.41f, -0.17f) };
        glasses.Show("Bridge", Forms.Capsule(0.014f, 0.14f, 10), default, "#E8404F", ink: 2).LocalAngles = new(0, 0, 90);
        foreach (var side in new[] { -1, 1 })
        {
            glasses.Show("Frame", Forms.Cylinder(0.082f, 0.03f, 0.012f, 26), new(side * 0.09f, 0, 0), "#E8404F", ink: 3).LocalAngles = new(90, 0, 0);
            glasses.Show("Lens", Forms.Cylinder(0.062f, 0.036f, 0.01f, 26), new(side * 0.09f, 0, -0.004f), "#2B2350", ink: 0).LocalAngles = new(90, 0, 0);
            glasses.Show("Shine", Forms.Capsule(0.008f, 0.05f, 8), new(side * 0.09f - 0.02f, 0.015f, -0.025f), "#FFFFFF", ink: 0, glow: 1).LocalAngles = new(0, 0, -35);
        }
    }

    public void ComeUp()
    {
        up = body.Active = true;
        var hill = Object.Show("Molehill", Forms.Ball(0.34f, 30), default, "#8A5E42", ink: 4);
        hill.LocalScale = new(0.01f);
        hill.ScaleTo(new Vector3(1.15f, 0.42f, 0.9f), 0.4f).Ease(Ease.BackOut);
        body.MoveTo(Object.Position + new Vector3(0, 0.1f, 0), 0.7f).Ease(Ease.BackOut).Then(() =>
        {
            // From his forehead onto his nose.
            glasses.PunchTurn(new Vector3(18, 0, 12), 0.6f);
            body.Add<Breathing>(b => (b.Rock, b.Depth, b.Seconds) = (5, 0.03f, 2.2f));
        });
        Object.PlayOnce(Sounds.Squeak_1);
        Object.Add<BoxShape>(b => (b.Center, b.Size, b.Trigger) = (new(0, 0.3f, 0), new(0.6f, 0.8f, 0.5f), true));
    }

    /// <summary>Under a finger he is gone, and soon back.</summary>
    public void OnPress(Touch touch)
    {
        if (!up) return;
        up = false;
        Object.PlayOnce(Sounds.Squeak_2);
        body.Get<Breathing>()?.Enabled = false;
        body.MoveTo(Object.Position + new Vector3(0, Deep, 0), 0.2f).Then(() => body.MoveTo(Object.Position + new Vector3(0, 0.1f, 0), 0.6f).Delay(0.6f).Ease(Ease.BackOut).Then(() =>
        {
            up = true;
            body.Get<Breathing>()?.Enabled = true;
        }));
    }

    public void OnRelease(Touch touch) { }
}
