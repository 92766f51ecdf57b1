namespace Game.Core.Settings;

/// <summary>
/// Are we in developer mode? Then F1 opens panels, loading writes its progress over the picture, and some keys are for tests.
/// <c>./play --dev</c> switches it on for one run; a build of our own has "ProdLogs": false in media/Core/BuildParamsData.json.
/// </summary>
public static class DeveloperMode
{
    public static bool On => !BuildParams.Instance.ProdLogs;

    /// <summary>Keys for tests: nobody else can press them, and nobody presses them by typing.</summary>
    public static bool Pressed(Key key) => Hands.KeyDown(key) && On;

    /// <summary>Every program says at its start whether the command line asks for it.</summary>
    public static void Begin(bool asked)
    {
        if (asked) BuildParams.Instance.ProdLogs = false;
        // The answer is looked up when the key is pressed: reading the file here would delay the first picture.
        Panels.Allowed = () => On;
    }
}
