using Game.Application.Start;
using Game.Ui;

namespace Places.Showrooms;

/// <summary>The loading window over a landscape. It closes for a while and opens again. The second time it shows the progress of a download.</summary>
public sealed class ShowroomLoading : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds", "Fonts", .. LoadingCurtain.Folders, .. Countryside.Folders];

    public override void Build()
    {
        StandAlone.Put();
        Countryside.Put();
        var canvas = Put("Windows");
        canvas.Add<Canvas>();
        var window = LoadingCurtain.Create(canvas);
        canvas.Add<Changes>(c => c.Window = window);
    }

    sealed class Changes : Component
    {
        const float Closed = 8, Open = 3;

        public UILoadingWindow Window { get; set; } = null!;

        public override void OnFrame()
        {
            var round = (int)(Clock.Now / (Closed + Open));
            var time = (float)(Clock.Now % (Closed + Open));
            if (Window.Visible != time < Closed) Window.Visible = time < Closed;
            if (Window.Visible && round % 2 == 1) Window.DownloadProgress = time / Closed;
        }
    }
}
