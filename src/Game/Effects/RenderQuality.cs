namespace Game.Effects;

public enum SceneQualitySettings { High, Low, NoRender }

/// <summary>
/// Lets the world rest while a film covers all of it. The picture keeps its 60 frames a second, because the film is a part of it.
/// </summary>
public static class RenderQuality
{
    public static void ChangeQualitySetting(SceneQualitySettings settings) => World.BodiesMove = settings != SceneQualitySettings.NoRender;
}
