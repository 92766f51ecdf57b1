using Game.Input.Pads;
using Game.Script.Tasks;

namespace Game.Tests.Input;

public sealed class PadTests : HandsTest
{
    readonly SceneObject canvas;

    public PadTests()
    {
        canvas = new("Canvas");
        canvas.Add<Canvas>();
    }

    PadGroupController Group(int count, float window = 0, bool twoLines = false)
    {
        var view = new SceneObject("View", canvas);
        view.Add<Box>(b => b.Size = new(window > 0 ? window : 1000, 600));
        var holder = new SceneObject("Holder", view).Add<Box>(b => b.Size = new(10, 600));
        var group = view.Add<PadGroupController>(g =>
        {
            (g.padTemplate, g.padsHolder, g.padding) = (PadTemplates.Tile, holder, 10);
            if (window > 0) g.scrollRect = view.Add<ScrollView>(s => s.Content = holder);
        });
        group.CreatePadWithIconNames(sprites: [.. Enumerable.Repeat(Media.Find<Picture>(Pictures.Star)!, count)], twoLines: twoLines);
        group.OnPadClicked += click => Heard.Add($"pad {click.Index}");
        return group;
    }

    [Fact]
    public void A_click_on_a_pad_is_no_tap_on_empty_space()
    {
        var group = Group(1);
        group.ShowAll(PadGroupAnimationType.Line);
        Steps(40);
        Input.OnMouseUp += () => Heard.Add("up");
        Input.OnEmptyMouseUp += () => Heard.Add("empty up");
        Assert.Equal("pad 0, up", Play(Hands.Script.Tap(group.padControllers[0].Object)));
        Assert.Equal("empty up, up", Play(Hands.Script.Tap(Spot.Of(100, 100))));
        // The finger slips off: nothing was chosen.
        Assert.Equal("empty up, up", Play(Hands.Script.Press(group.padControllers[0].Object).Move(Spot.Of(100, 100), 0.2f).Release()));
        Assert.Equal(PadInteractType.Default, group.padControllers[0].interactType);
    }

    [Fact]
    public void A_pad_sinks_and_keeps_its_answer()
    {
        var group = Group(1);
        var pad = group.padControllers[0];
        group.ShowAll(PadGroupAnimationType.Line);
        Steps(40);
        Play(Hands.Script.Press(pad.Object));
        Assert.Equal((PadInteractType.Pushed, pad.pressedSkin), (pad.interactType, pad.skin.Picture));
        group.OnPadClicked += click => click.Pad.SetSkinType(PadInteractType.Right);
        Play(Hands.Script.Release());
        Assert.Equal((PadInteractType.Right, true, pad.checkMarkSkin), (pad.interactType, pad.mark!.Enabled, pad.mark.Picture));
        Play(Hands.Script.Press(pad.Object));
        Assert.Equal(PadInteractType.Right, pad.interactType);

        pad.SetContent(3, Media.Find<Picture>(Pictures.Heart), PadInteractMode.Scale);
        pad.Interact(PadInteractType.Pushed);
        Assert.Equal(0.9f, pad.Object.LocalScale.X, 5);
        pad.Interact(PadInteractType.Default);
        Assert.Equal((1f, 3), (pad.Object.LocalScale.X, pad.skinId));
    }

    [Theory]
    [InlineData(PadInteractMode.SwitchSkin)]
    [InlineData(PadInteractMode.Scale)]
    public void A_pad_that_is_hidden_under_a_finger_stays_away(PadInteractMode mode)
    {
        var group = Group(2);
        foreach (var pad in group.padControllers) pad.interactMode = mode;
        group.ShowAll(PadGroupAnimationType.Line);
        Steps(40);
        var hidden = group.padControllers[0];
        Play(Hands.Script.Press(hidden.Object));
        group.HideByIndex(0);
        Steps(40);
        Assert.Equal("", Play(Hands.Script.Release()));
        Assert.Equal((0f, PadInteractType.Default), (hidden.Object.LocalScale.X, hidden.interactType));
        group.ShowByIndex(0);
        Steps(40);
        Assert.Equal("pad 0", Play(Hands.Script.Tap(hidden.Object)));
    }

    [Fact]
    public void One_answer_counts_until_the_next_question()
    {
        var group = Group(3);
        group.OneAnswer = true;
        group.OnPadClicked += click => click.Pad.SetSkinType(PadInteractType.Right);
        group.ShowAll(PadGroupAnimationType.Line);
        Steps(40);
        var pads = group.padControllers;
        Hands.Script.With(1).Press(pads[1].Object).Wait(0.3f).Release();
        Assert.Equal("pad 0", Play(Hands.Script.Tap(pads[0].Object).Wait(0.05f).Tap(pads[0].Object).Wait(0.05f).Tap(pads[2].Object)));
        // The second tap has not wiped the mark, and nothing stays pushed.
        Assert.Equal([PadInteractType.Right, PadInteractType.Default, PadInteractType.Default], pads.Select(p => p.interactType));
        group.Ask();
        Assert.Equal("pad 2", Play(Hands.Script.Tap(pads[2].Object)));
    }

    [Theory]
    [InlineData(4, false, 4, "-1.5 0, -0.5 0, 0.5 0, 1.5 0")]
    [InlineData(5, true, 3, "-1 0.5, -0.5 -0.5, 0 0.5, 0.5 -0.5, 1 0.5")]
    [InlineData(4, true, 2.5f, "-0.25 0.5, -0.75 -0.5, 0.75 0.5, 0.25 -0.5")]
    public void Rows_are_staggered(int count, bool twoLines, float wide, string places)
    {
        var group = Group(count, twoLines: twoLines);
        var pad = group.padControllers[0].ContentSize.X;
        Assert.Equal(pad * wide + 20, group.padsHolder.Width);
        Assert.Equal(places, string.Join(", ", group.padControllers.Select(p => p.Object.LocalPosition / pad).Select(p => FormattableString.Invariant($"{p.X:0.##} {p.Y:0.##}"))));
    }

    [Fact]
    public void A_group_tells_when_all_or_one_have_come()
    {
        var group = Group(4);
        group.OnShowEffectComplete += index => Heard.Add($"shown {index}");
        group.OnHideEffectComplete += index => Heard.Add($"hidden {index}");
        Assert.All(group.padControllers, p => Assert.False(p.skin.Object.Active));
        group.ShowAll(PadGroupAnimationType.Line);
        Steps(35);
        Assert.Empty(Heard);
        Steps(20);
        group.ShowByIndex(2);
        Steps(40);
        group.HideAll(PadGroupAnimationType.Simultaneously);
        Steps(50);
        Assert.Equal(["shown -1", "shown 2", "hidden -1"], Heard);
        Assert.Equal(["Error: wrong index 4"], Lines(() => group.ShowByIndex(4)).Select(l => $"Error: {l}"));
    }

    [Fact]
    public void A_long_row_is_pulled_without_a_click()
    {
        var group = Group(8, window: 900);
        group.ShowAll(PadGroupAnimationType.Simultaneously);
        Steps(60);
        Assert.Equal(0, group.scrollRect!.Scrolled.X);
        group.SetSkin(0, PadInteractType.Wrong);
        group.SetSkin(1, PadInteractType.Right);
        Assert.Equal("", Play(Hands.Script.Drag(group.padControllers[1].Object, Spot.Of(500, 540), 0.2f), more: 60));
        Assert.True(group.scrollRect.Scrolled.X > 0.1f);
        // Neither the pad by which it was grasped nor any other loses its mark.
        group.OnStartDrag();
        Assert.Equal([PadInteractType.Wrong, PadInteractType.Right, PadInteractType.Default], group.padControllers.Take(3).Select(p => p.interactType));

        var arrived = -1;
        group.ScrollToIndex(2, index => arrived = index);
        Steps(20);
        Assert.Equal((2, 620 / (2420f - 900)), (arrived, group.scrollRect.Scrolled.X), (a, b) => a.Item1 == b.Item1 && MathF.Abs(a.Item2 - b.Item2) < 0.01f);
        // A finger works again.
        Assert.Equal("pad 3", Play(Hands.Script.Tap(group.padControllers[3].Object)));
    }

    [Fact]
    public void Placed_pads_need_no_holder_to_scroll()
    {
        var view = new SceneObject("View", canvas);
        view.Add<Box>(b => b.Size = new(500, 300));
        var row = new SceneObject("Row", view).Add<Box>(b => b.Size = new(1500, 300));
        PadController[] pads = [.. Enumerable.Range(0, 5).Select(i => PadTemplates.GridTile.Create(row.Object).Get<PadController>()!)];
        for (var i = 0; i < pads.Length; i++) pads[i].Object.LocalPosition = new(300 * i - 600, 0, 0);
        var group = view.Add<PadGroupController>(g => (g.padControllers, g.scrollRect) = (pads, view.Add<ScrollView>(s => s.Content = row)));
        group.OnPadScrolled += () => Heard.Add("scrolled");
        Assert.Empty(Lines(() => Play(Hands.Script.Drag(pads[2].Object, Spot.Of(800, 540)))));
        Assert.Contains("scrolled", Heard);
    }

    [Fact]
    public void The_pads_on_the_screen_are_known()
    {
        var group = Group(7);
        // 2120 pixels wide on a screen of 1920: the outer ones lie half outside, and count by their middle.
        Assert.Equal((0, 7), group.VisibleRange());
        group.padsHolder.Object.LocalPosition = new(400, 0, 0);
        Assert.Equal((0, 5), group.VisibleRange());
        group.padsHolder.Object.LocalPosition = new(-700, 0, 0);
        Assert.Equal((3, 4), group.VisibleRange());
    }

    [Fact]
    public void A_grid_comes_by_chance_and_the_chosen_one_goes_last()
    {
        var content = new SceneObject("Content", canvas).Add<Box>();
        var grid = content.Object.Add<PadGridController>(g => (g.Content, g.padTemplate, g.center) = (content, PadTemplates.GridTile, true));
        grid.ShowComplete += () => Heard.Add("shown");
        grid.HideComplete += () => Heard.Add("hidden");
        grid.CreatePad([.. Enumerable.Repeat(Media.Find<Picture>(Pictures.Star)!, 5)]);
        Assert.Equal((new(-400, -200, 0), new(0, -600, 0), 800), (grid.padControllers[0].Object.LocalPosition, grid.padControllers[4].Object.LocalPosition, content.Height));
        grid.Show();
        Assert.All(grid.padControllers, p => Assert.Equal(0, p.Object.LocalScale.X));
        Steps(100);
        Assert.All(grid.padControllers, p => Assert.Equal(1, p.Object.LocalScale.X));
        Play(Hands.Script.Tap(grid.padControllers[1].Object), more: 40);
        Heard.Clear();
        grid.Hide();
        Steps(56);
        Assert.Equal([1], Enumerable.Range(0, 5).Where(i => grid.padControllers[i].Object.LocalScale.X > 0));
        Steps(20);
        Assert.Equal(["hidden"], Heard);
    }

    [Fact]
    public void Scripts_wait_for_pads()
    {
        var group = Group(3);
        var (mine, any) = (new OnPadGroupClicked { padGroup = group.Object, padIndexToCheck = 2 }, new OnPadGroupClicked { padGroup = group.Object });
        mine.OnEnable();
        any.OnEnable();
        group.padControllers[2].OnPointerClick();
        Assert.True(mine.OnCheck());
        group.padControllers[1].OnPointerClick();
        Assert.False(mine.OnCheck());
        Assert.Equal((true, 1), (any.OnCheck(), any.padIndexClicked.Value));
        any.OnDisable();
        group.padControllers[0].OnPointerClick();
        Assert.Equal(1, any.padIndexClicked.Value);
        Assert.Equal(["padGroupController == null"], Lines(new OnPadGroupClicked().OnEnable));
    }

    [Fact]
    public void Badges_tell_what_is_new_locked_or_comes_with_presents()
    {
        var pad = Group(1).padControllers[0];
        pad.ShowItemBadges(new() { isNew = true, bonusCount = 12, locked = true, lockCount = 0 }, pad.hlopImage, pad.hlopText);
        Assert.True(pad.newItemImage!.Object.Active && pad.bonusItemImage!.Object.Active && pad.hlopImage!.Object.Active && !pad.hlopText!.Object.Active);
        Assert.Equal(0.5f, pad.skin.Tint.A);
        pad.ShowItemBadges(new() { isNew = true, bonusCount = 3, lockCount = 4 }, pad.hlopImage, pad.hlopText);
        Assert.Equal((false, pad.bonusItemNumberSprites[3], "4"), (pad.newItemImage.Object.Active, pad.bonusItemImage.Picture, pad.hlopText.Text));
    }
}
