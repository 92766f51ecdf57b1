namespace Engine.Interface;

public static class Pointers
{
    internal static void Deliver() { }
    internal static void Clear() { }
}
