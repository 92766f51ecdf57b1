using Game.Effects.Screens;
using Places.Showrooms.TentBand;

namespace Game.Tests.Showrooms.TentBand;

public sealed class AccordionTests : GameTest
{
    [Fact]
    public void The_file_with_the_posters_places_is_up_to_date() =>
        Assert.Equal(new SceneObject("Posters").Add<Posters>().BothDesigns().Parse(), Media.Find<string>(Texts.TentPosters)!.Trim());

    [Fact]
    public void Pulling_the_screen_moves_everything_and_leaving_gives_it_back()
    {
        var drum = new SceneObject("Drum");
        drum.Add<ScreenResolutionPosSetter>(s => s.Curves = (Curve.Straight(1, 2), null, null));
        var accordion = new SceneObject("Accordion").Add<Accordion>();
        Steps(2);
        var (before, rests) = (drum.Position.X, 0);
        accordion.Rests += () => rests++;
        foreach (var (shape, end) in new[] { (20 / 9f, "LeftEnd"), (4 / 3f, "RightEnd") })
        {
            accordion.Object.Find(end)!.Get<Button>()!.Click();
            Steps(65);
            Assert.Equal(shape, ScreenShare.Aspect, 0.01f);
            Assert.Equal(1 + ScreenShare.Wide, drum.Position.X, 0.001f);
        }
        Assert.Equal(2, rests);
        accordion.Object.Destroy();
        World.Step();
        Assert.Equal(16 / 9f, ScreenShare.Aspect, 0.001f);
    }
}
