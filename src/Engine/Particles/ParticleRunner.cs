namespace Engine.Particles;

public static class ParticleRunner
{
    internal static void Run() { }
    internal static void Clear() { }
}
