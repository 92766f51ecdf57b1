/*
 * Names the events that the game's code passes to Statistics, which turns a member into the
 * analytics event's name with ToString.
 */
namespace Game.Application.Reports;

/// <summary>What can be told of a child's play. The names are sent.</summary>
public enum StatEvent
{
    /// <summary>
    /// Renaming a member therefore changes the name under which its events are counted, and reports
    /// that look for the old one stop finding them.
    /// </summary>
    AppStarted, AppLoaded, Session, RunBlock, FirstRunBlock, EndDay, EndHour, Error, MenuOpened, MenuClosed, MenuPanelOpened, MenuItemClicked,
    MenuBackClicked, TimeEvent, ClickHero, ZipDownloaded, AttributionDeferredDeeplinkSucceed, AttributionDeferredDeeplinkFailed,
    AttributionDeeplinkSucceed, AttributionDeeplinkFailed, BubbleHidden, PopupVideoPlay, PopupVideoStarted, PopupVideoProgress, PopupVideoFinished,
    BundleLoadingStart, BundleLoading25, BundleLoading50, BundleLoading75, BundleLoadingFinish, VideoClickRelated, ClickOnInteractableObj,
    CharacterPlayMove, ParentNavigation, UserLeave, EnterHouseRoom, BathroomActions, EduGame, BackButton, EduStartRound, EduFinishRound,
    ScenarioBlockStart, ScenarioBlockEnd, ScenarioBlockEvent, OpenPaywall, StartModule, EndModule, SelectCar, PaywallClickEvent, UnlockContent, UpdateUser,
}
