namespace Engine.Interface;

static class Pointers
{
    internal static void Deliver() { }
    internal static void Clear() { }
}
