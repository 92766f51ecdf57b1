namespace Engine.Particles;

static class ParticleRunner
{
    internal static void Run() { }
    internal static void Clear() { }
}
