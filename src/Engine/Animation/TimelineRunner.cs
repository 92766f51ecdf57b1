/*
 * Keeps no state; both of its static methods have empty bodies.
 */
namespace Engine.Animation;

public static class TimelineRunner
{
    internal static void Run() { }
    internal static void Clear() { }
}
