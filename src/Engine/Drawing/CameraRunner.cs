namespace Engine.Drawing;

static class CameraRunner
{
    internal static void Run() { }
    internal static void Clear() { }
}
