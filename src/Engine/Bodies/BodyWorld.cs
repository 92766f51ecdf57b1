namespace Engine.Bodies;

public static class BodyWorld
{
    internal static readonly List<Collider> Colliders = [];

    internal static void Step(float seconds) { }
    internal static void Clear() => Colliders.Clear();
}
