using Game.Application.Start;
using Game.Audio;
using Game.Flow.Server;
using Game.Parents;

namespace Places.Showrooms;

/// <summary>The parents' page without the way to it. The friends have been awake for twelve minutes.</summary>
public sealed class ShowroomParents : Scene
{
    public override IReadOnlyList<string> MediaFolders => ["Shared", "Sounds", "Fonts"];
    public override bool Playable => false;

    public override void Build()
    {
        StandAlone.Put();
        Put("Camera").Add<Camera>(c => (c.Flat, c.FlatHeight, c.Object.Position) = (true, 10.8f, new(0, 0, -10)));
        Put("Page").Add<OpensPage>();
    }

    sealed class OpensPage : Component
    {
        public override void OnStart()
        {
            Object.Add<ChildNameService>();
            var limit = ServiceLocator.Resolve<DayLimitService>()!;
            limit.StartApp();
            limit.NewSession((int)App.WallClock().ToUnixTimeSeconds() - 12 * 60);
            ServiceLocator.Resolve<HtmlViewService>()!.DisplayPopupFromUrl(ServiceLocator.Resolve<DownloadService>()!.CurrentHtmlFile());
        }
    }
}
