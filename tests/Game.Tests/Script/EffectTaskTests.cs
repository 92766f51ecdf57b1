using Game.Characters.Props;
using Game.Effects;
using Game.Script.Tasks;

namespace Game.Tests.Script;

/// <summary>What scripts show beside the friends: effects, bubbles, films and hints.</summary>
public sealed class EffectTaskTests : GameTest
{
    static void Run(params GraphNode[] steps)
    {
        new SceneObject("script").Add<GraphOwner>(o => o.Plan = new(() => new InTurn(steps)));
        Steps(3);
    }

    [Theory]
    [InlineData(ParticleEffectPositionType.World, 2, 0, 5)]
    [InlineData(ParticleEffectPositionType.Screen, 0, 0, 5.4f)]
    public void Confetti_flies_half_way_to_its_thing_or_in_the_middle_of_the_picture(ParticleEffectPositionType place, float x, float y, float z)
    {
        new SceneObject("eye").Add<Camera>();
        new SceneObject("effects").Add<EffectSpawner>(s => s.Confetti = new("Confetti", () => new("Confetti")));
        var thing = new SceneObject("thing") { Position = new(4, 0, 10) };
        Run(new PlayParticleEffect(thing, EffectType.Confetti, 0.5f, place, 0.5f, 0.5f));
        // A ray begins a little before the eye.
        Assert.True(Vector3.Distance(new(x, y, z), Scenes.Find("Confetti")!.Position) < 0.15f);
    }

    [Fact]
    public void A_letter_appears_on_one_side_and_the_bubble_on_the_other_side_goes()
    {
        Picture Sign(string name) => new(new Texture(1, 1)) { Name = name };
        NumbersGameNumberBubble Bubble(string name) => new SceneObject(name).Add<NumbersGameNumberBubble>(b =>
        {
            b.Pad = new("Pad", b.Object);
            b.Image = new SceneObject("Sign", b.Pad).Add<Image>();
            b.Sprites = [Sign("0"), Sign("1")];
            b.LettersSprites = [new("Z", Sign("Z"))];
        });
        var (right, left) = (Bubble("right"), Bubble("left"));
        Run(new ShowNumberBubbleTask(right.Object, left.Object, number: 1));
        Assert.Equal((false, true, "1"), (right.Pad.Active, left.Pad.Active, left.Image!.Picture!.Name));
        Run(new ShowNumberBubbleTask(right.Object, left.Object, number: 1, letter: "Z", letterMode: true, rightSide: true));
        Assert.Equal((true, false, "Z"), (right.Pad.Active, left.Pad.Active, right.Image!.Picture!.Name));
    }

    [Fact]
    public void A_bubble_shows_one_shape_for_a_while()
    {
        var bubble = new SceneObject("bubble").Add<ShapesGameShapeBubble>(b => (b.Pad, b.Circle, b.Triangle, b.Square) = (new("Pad", b.Object), new("Circle"), new("Triangle"), new("Square")));
        Assert.False(bubble.Pad.Active);
        Run(new ShowShapesBubbleTask(bubble.Object, shape: 2, time: 0.5f));
        Assert.Equal((true, false, true, false), (bubble.Pad.Active, bubble.Circle.Active, bubble.Triangle.Active, bubble.Square.Active));
        Steps(40);
        Assert.False(bubble.Pad.Active);
    }

    [Fact]
    public void A_film_can_be_played_again_after_its_end_and_below_a_hidden_thing_nobody_waits_for_it()
    {
        var played = 0;
        var stage = new SceneObject("stage");
        var film = new SceneObject("film", stage).Add<Timeline>(f => f.Call(0.2f, () => played++));
        var after = 0;
        Run(new TimelineTask(film.Object), new TimelineTask(film.Object), Act.Call(() => after++));
        Steps(40);
        Assert.Equal((2, 1, false), (played, after, film.Enabled));
        Run(new TimelinePauseTask(film.Object, pause: false));
        Steps(20);
        Assert.Equal(3, played);
        stage.Active = false;
        Run(new TimelineTask(film.Object), Act.Call(() => after++));
        Assert.Equal((3, 2), (played, after));
    }
}
