namespace Engine.Bodies;

public static class BodyWorld
{
    internal static void Step(float seconds) { }
    internal static void Clear() { }
}
