namespace Engine.FlatBodies;

public static class FlatWorld
{
    internal static void Step(float seconds) { }
    internal static void Clear() { }
}
