namespace Engine.Sounds;

static class SoundRunner
{
    internal static void Run() { }
    internal static void Clear() { }
}
