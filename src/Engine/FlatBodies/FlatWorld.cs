namespace Engine.FlatBodies;

static class FlatWorld
{
    internal static void Step(float seconds) { }
    internal static void Clear() { }
}
