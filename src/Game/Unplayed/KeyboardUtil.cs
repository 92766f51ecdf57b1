namespace Game.Unplayed;

/// <summary>How much of the screen the system's own keyboard covers. A desktop has a real one beside the screen.</summary>
public static class KeyboardUtil
{
    /// <param name="includeInput">With the line of text above the keys.</param>
    public static int GetKeyboardHeight(bool includeInput) => 0;

    /// <summary>In the units of an interface rectangle that is as high as the screen.</summary>
    public static int GetRelativeKeyboardHeight(Box rectTransform, bool includeInput) =>
        (int)(GetKeyboardHeight(includeInput) / (Screen.Height / rectTransform.Height));
}
