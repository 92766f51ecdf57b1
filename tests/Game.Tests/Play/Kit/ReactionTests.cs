using Game.Edu.Slots;
using Game.Play.Kit;

namespace Game.Tests.Play.Kit;

public sealed class ReactionTests : GameTest
{
    static readonly Vector3 Home = new(3, 2, 1);

    [Theory]
    [InlineData(typeof(EduSingleAnimation_bump), 1)]
    [InlineData(typeof(EduSingleAnimation_shake), 1)]
    [InlineData(typeof(EduSingleAnimation_shakeAndOutline), 1)]
    [InlineData(typeof(EduSingleAnimation_scaleToOne), 1)]
    [InlineData(typeof(EduSingleAnimation_scaleToZero), 0)]
    [InlineData(typeof(EduSingleAnimation_animals_scaleToZero), 0)]
    [InlineData(typeof(EduSingleAnimation_outlineAndScaleToZero), 0)]
    [InlineData(typeof(EduHideAnimation_rotate), 1)]
    public void A_toy_stands_straight_in_its_place_however_often_it_reacts(Type kind, float size)
    {
        var toy = new SceneObject("Toy") { Position = Home };
        var reaction = (EduSingleAnimation)toy.Add(kind);
        for (var i = 0; i < 3; i++)
        {
            reaction.StartAnim();
            Steps(10);
        }
        Steps(180);
        Assert.Equal((Home, Quaternion.Identity, size), (toy.Position, toy.Turn, toy.LocalScale.X));
    }

    [Fact]
    public void A_toy_flies_home_before_the_others_and_slips_between_them_at_the_end()
    {
        var toy = new SceneObject("Toy") { Position = new(-5, 0, -4) };
        toy.Add<EduSingleAnimation_returnToStartPos>(r => (r.startPosition, r.moveByZAtTheEnd) = (Home, true)).StartAnim();
        Steps(29);
        Assert.Equal(-4, toy.Position.Z);
        Steps(12);
        Assert.Equal(Home, toy.Position);
    }

    [Fact]
    public void A_place_glows_until_something_has_come()
    {
        var picture = new SceneObject("Place").Add<Sprite>();
        var place = picture.Object.Add<EduCollisionIndication_flashing>();
        place.Init(picture, 0.25f, 0.15f, 0.5f, Color.Of("#FF0000"));
        place.StartIndication();
        var (least, most) = (1f, 0f);
        for (var i = 0; i < 130; i++)
        {
            Steps(1);
            (least, most) = (MathF.Min(least, picture.Tint.A), MathF.Max(most, picture.Tint.A));
        }
        Assert.Equal((0.15f, 0.5f, 0), (MathF.Round(least, 2), MathF.Round(most, 2), picture.Tint.G));
        // A flash in between changes nothing about that.
        place.BumpIndicate();
        Steps(40);
        Assert.InRange(picture.Tint.A, 0.15f, 0.5f);
        place.BumpIndicate();
        place.StopIndication();
        Steps(60);
        Assert.Equal(Color.White with { A = 0.25f }, picture.Tint);
    }

    [Fact]
    public void A_card_that_answers_does_not_end_the_glow_of_its_place()
    {
        var place = new SceneObject("Place");
        var picture = new SceneObject("Glow", place).Add<Sprite>();
        var glow = place.Add<EduCollisionIndication_flashing>(f => f.Init(picture, 0, 0, 1, Color.White));
        glow.StartIndication();
        place.Add<EduAnimatedCard_default>().WrongReaction(null);
        Steps(80);
        var before = picture.Tint.A;
        Steps(10);
        Assert.NotEqual(before, picture.Tint.A);
    }

    [Fact]
    public void Eyes_look_at_what_happened_last_and_calm_down_after_two_seconds()
    {
        var toy = new SceneObject("Toy");
        var mover = toy.Add<EduDraggableMover>();
        toy.Add<EduDragAnimation_eye>();
        Picture Face(string name) => Media.Find<Picture>($"EduPrimitives/{name}")!;
        var eyes = toy.Add<EduEyesAnimation>(e =>
        {
            e.targetRend = toy.Add<Sprite>();
            e.idleEyeImgs = [Face("Asleep")];
            e.onDragImg = Face("Peeks");
            e.rightReactionImg = Face("Awake");
            e.wrongReactionImg = Face("Wonders");
        });
        void Sees(string face, int frames = 1)
        {
            Steps(frames);
            Assert.Equal(Face(face), eyes.targetRend!.Picture);
        }
        Sees("Asleep");
        eyes.SurpriseReaction();
        Sees("Wonders", 60);
        eyes.LaughReaction();
        Sees("Awake", 110);
        Sees("Asleep", 15);
        eyes.LaughReaction();
        mover.StartMove();
        Sees("Peeks", 150);
        mover.StopMove();
        Sees("Asleep");
    }

    [Fact]
    public void An_effect_appears_where_it_belongs_or_where_the_game_wants_it_and_is_gone_afterwards()
    {
        var made = new List<SceneObject>();
        var sparks = new Template("Sparks", () =>
        {
            made.Add(new SceneObject("Sparks") { Position = Home });
            made[^1].Add<ParticleSource>(p => (p.Bursts, p.Loop, p.Life, p.PlaysItself) = ([(0, 3)], false, 0.2f, false));
            return made[^1];
        });
        var effects = new SceneObject("Game").Add<EduFXEffectsControl>(e => e.rightActionEffect = sparks);
        effects.PlayGlobalEffect(EduFXEffectType.RightAction);
        effects.PlayLocalEffect(EduFXEffectType.RightAction, new(7, 0, 0));
        effects.PlayGlobalEffect(EduFXEffectType.Confetti);
        Assert.Equal([Home, new(7, 0, 0)], made.Select(one => one.Position));
        Steps(120);
        Assert.All(made, one => Assert.Null(one.Alive()));
    }
}
