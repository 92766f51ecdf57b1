namespace Places.Garden.Props;

/// <summary>Work in the garden makes the main friend dirty. He stays so until he is washed.</summary>
public static class Mud
{
    /// <summary>Only if he isn't dirtier already, or digging would wash him.</summary>
    public static void AtLeast(int stage, SceneObject friend)
    {
        if (UserSettings.Instance.DirtStage.Value >= stage) return;
        ServiceLocator.Resolve<DirtService>()?.SetDirtStage(stage, sendToServer: true);
        friend.Get<CharacterMaterialController>()?.RefreshTexture();
    }

    /// <summary>A clod that sticks to Zimble's nose as long as the scene lasts.</summary>
    public static void OnNose(SceneObject zimble)
    {
        var head = zimble.Get<CharacterPivot>()!.Head!;
        if (head.Find("Clod on his nose") is not null) return;
        var clod = new SceneObject("Clod on his nose", head) { LocalPosition = new(0, 0.088f, 0.2f) };
        clod.Show("Earth", Forms.Ball(0.05f, 18), default, "#7A4C33", ink: 3).LocalScale = new(1.15f, 0.85f, 0.7f);
        clod.Show("Crumb", Forms.Ball(0.018f, 12), new(0.044f, -0.012f, 0), "#A9714A", ink: 2);
        clod.Show("Crumb", Forms.Ball(0.014f, 12), new(-0.042f, 0.022f, 0.002f), "#A9714A", ink: 2);
        clod.Punch(0.5f, 0.5f);
    }
}
