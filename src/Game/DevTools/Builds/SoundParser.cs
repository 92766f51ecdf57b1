namespace Game.DevTools.Builds;

/// <summary>Finds the lines that the friends' old behaviour trees say, in the files in which they were written.</summary>
public static class SoundParser
{
    static readonly string[] Trees =
    [
        "AttractAttention", "AttractAttentionForced", "AttractAttentionHard", "ClickInEngaged", "HtmlSceneCharacterIdle", "HtmlSceneCharacterIdleStay", "VideoSceneAttractAttentionPhase1",
        "VideoSceneAttractAttentionPhase2", "VideoSceneAttractAttentionPhase3", "VideoSceneAttractAttentionPhase4", "VideoSceneAttractAttentionScene", "VideoSceneAttractAttentionScene_old",
        "VideoSceneAttractAttentionSleepWarning", "VideoSceneVavoTimeline1", "VideoSceneVavoTimeline2", "VideoSceneCharacterEnterScene", "VideoSceneCharacterExitScene", "VideoSceneCharacterGoInside",
        "VideoSceneCharacterGoInsideFrustumOnly", "VideoSceneCharacterIdleScene", "VideoSceneCharacterInside", "VideoSceneCharacterOutside", "VideoSceneEngaged", "VideoSceneEngagedWithVavo",
        "VideoSceneGoAway", "VideoSceneGoAwayGame", "VideoSceneGoSleep", "VideoSceneIdle", "VideoSceneIdleFrustumOnly", "VideoSceneIdleSitting", "VideoSceneIdleWithVavo", "VideoSceneLookOutScreen",
        "VideoSceneMenu", "VideoSceneOnScreenSide", "VideoSceneSitting", "VideoSceneWaitForGame", "WaitTickling", "restoreAvaliability", "restoreAvaliabilityVavo", "restoreAvaliabilityStayInScene",
    ];

    public static HashSet<string> foundReplies { get; private set; } = [];

    public static void ParseBT()
    {
        foundReplies = [];
        foreach (var tree in Trees) ParseFile($"{App.MediaFolder}/FSM and BT/BT/{tree}.asset");
    }

    public static void ParseFile(string path)
    {
        var text = FilesUtility.LoadTextFileFromFullPath(path);
        Parse(text, "\"replyId\":\"", CutReply);
        Parse(text, "\"ids\":[", CutIds);
        Parse(text, "\"ids\":[[", CutIdss);
    }

    /// <summary>Calls back with the place behind each find. One at the very beginning of the text doesn't count.</summary>
    public static void Parse(string text, string search, Action<string, int> action)
    {
        var finds = 0;
        for (var at = text.IndexOf(search, Math.Min(1, text.Length), StringComparison.Ordinal); at > 0; at = text.IndexOf(search, at + 1, StringComparison.Ordinal), finds++)
            action(text, at + search.Length);
        Log.Info($"totalFinds {finds}");
    }

    static void CutReply(string text, int index)
    {
        if (text.IndexOf('"', index) is > 0 and var end) AddReply(text[index..end]);
    }

    static void CutIds(string text, int index) => CutIdsPrivate(text, "]", index);
    static void CutIdss(string text, int index) => CutIdsPrivate(text, "]]", index);

    static void CutIdsPrivate(string text, string end, int index)
    {
        if (text.IndexOf(end, index, StringComparison.Ordinal) is > 0 and var to) ParseIds(text[index..to]);
    }

    /// <summary>Every second piece between quotation marks is a name.</summary>
    static void ParseIds(string piece)
    {
        var parts = piece.Split('"');
        for (var i = 1; i < parts.Length; i += 2) AddReply(parts[i]);
    }

    static void AddReply(string reply)
    {
        Log.Info($"reply find: {reply}");
        foundReplies.Add(reply);
    }
}
