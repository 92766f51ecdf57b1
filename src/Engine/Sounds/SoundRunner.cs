namespace Engine.Sounds;

public static class SoundRunner
{
    internal static void Run() { }
    internal static void Clear() { }
}
