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
}
