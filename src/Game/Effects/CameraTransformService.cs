namespace Game.Effects;

/// <summary>The cameras of the scene, also those that show a part of it.</summary>
[RuntimeService(Order = 6)]
public sealed class CameraTransformService;
