namespace Game.Application.Services;

/// <summary>Messages that open the app. A desktop gets none.</summary>
public static class PushService
{
    public static bool OpenFromPush => false;

    /// <summary>Whether the message itself says where to go.</summary>
    public static event Action<bool>? HaveTransition { add { } remove { } }

    /// <summary>Would ask the parents for permission; here there is nothing to permit, and nobody answers.</summary>
    public static void RequestPush(Action<bool, int> completeIn, Action<string, int> errorIn, int callBackIdIn) { }
}
