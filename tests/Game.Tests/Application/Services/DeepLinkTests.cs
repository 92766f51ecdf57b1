namespace Game.Tests.Application.Services;

public class DeepLinkTests : GameTest
{
    [Theory]
    [InlineData("wuzoland://storeEvent?toModuleType=Game&toModuleName=EatMeGame", "Game EatMeGame")]
    [InlineData("wuzoland://x?toModuleType=3&toModuleName=EatMeGame&more=1", "Game EatMeGame")]
    [InlineData("wuzoland://x?toModuleName=EatMeGame&toModuleType=Game", "")]
    [InlineData("wuzoland://x?toModuleType=game&toModuleName=EatMeGame", "")]
    [InlineData("wuzoland://x?toModuleType=None&toModuleName=EatMeGame", "")]
    [InlineData("wuzoland://x?toModuleType=Game&toModuleName=Atlantis", "")]
    [InlineData("wuzoland://x", "")]
    public void A_link_leads_to_a_state_that_there_is(string link, string leadsTo)
    {
        foreach (var duringTheSplash in new[] { false, true })
        {
            DeepLinkService.Clear();
            App.LaunchLink = null;
            if (duringTheSplash) App.OpenLink(link);
            DeepLinkService.Init();
            Assert.Equal(duringTheSplash, DeepLinkService.OpenFromLink);
            if (!duringTheSplash) App.OpenLink(link);
            Assert.Equal((true, leadsTo), (DeepLinkService.OpenFromLink, DeepLinkService.Transition is { } way ? $"{way.moduleType} {way.moduleName}" : ""));
        }
        App.LaunchLink = null;
        DeepLinkService.Clear();
    }
}
