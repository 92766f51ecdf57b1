namespace Engine.Bodies;

static class BodyWorld
{
    internal static void Step(float seconds) { }
    internal static void Clear() { }
}
