namespace Engine.Input;

public static class Hands
{
    internal static void Read() { }
    internal static void Clear() { }
}
