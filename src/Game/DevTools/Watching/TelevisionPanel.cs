using Game.Video;

namespace Game.DevTools.Watching;

/// <summary>The panel "Television": each piece of it can be tried by hand.</summary>
public sealed class TelevisionPanel : Component
{
    const string Name = "Television";

    VideoDebugPanel[] panels = [];

    public override void OnStart()
    {
        var evening = Object.Get<VideoSceneController>()!;
        var tv = evening.videoTVController;
        panels =
        [
            Object.Add<VideoSceneDebugPanel>(p => p.videoSceneController = evening), Object.Add<VideoPlayerDebugPanel>(),
            Object.Add<VideoPlaybackDebugPanel>(p => p.playbackController = tv.videoPlaybackController), Object.Add<VideoRelatedDebugPanel>(p => p.relatedController = tv.relatedController),
        ];
        Panels.Add(Name, Draw, this, size: new(900, 800));
    }

    void Draw()
    {
        foreach (var panel in panels) panel.Draw();
    }
}
