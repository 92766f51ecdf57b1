using static Game.Edu.Layouts.SlotMaker;

namespace Game.Edu.Layouts;

/// <summary>
/// All boards on which exercises are played, under the names that their data give. A name tells what lies where; <see cref="EduGameModel.GetLayoutName"/> makes it.
/// </summary>
public static class EduLayouts
{
    const float Feet = -3.4f, CardSide = 1.6f;

    public static void ListAll()
    {
        // Things that find their twin.
        Drag("Empty.Drag.IL_10", (board, make) => board.items = Each(Rows(3, 4, 1.7f, -2.2f), (at, i) => Twin(make.Put($"Item{i}", at, 3))));

        // Things to tap.
        Tap("Empty.Tap.IT_Chess.IL_5", (board, make) => board.responseItems = Each(Zigzag(5), (at, i) => Tappable(make.Put($"Item{i}", at, 3))));
        Tap("Empty.Tap.IT_Chess.IL_5.ICL_5", (board, make) => board.responseItems = Each(Zigzag(5), (at, i) => Tappable(make.Put($"Item{i}", at, 3, several: true))));
        Tap("Empty.Tap.IT_Line.IL_5", (board, make) => board.responseItems = Each([new(-3.2f, -0.9f), new(3.2f, -0.9f)], (at, i) => Tappable(make.Put($"Item{i}", at, 5.6f))));
        Tap("Empty.Tap.IL_10.ICL_1", (board, make) => board.responseItems = Each(Meadow(), (at, i) => Tappable(make.Put($"Item{i}", at, 2.1f))));
        List<EduTapCorrectNumber3DLayout, EduHintsTap>("Empty.Tap.IL_3", (board, make) =>
        {
            (board.Places, board.PackTemplates) = (Each(Rows(3, 4.7f, -1.3f), (at, i) => new($"Place{i}", board.Object) { LocalPosition = at.Deep() }), [.. Enumerable.Range(0, CountSpots.Most + 1).Select(count => Herd.Of(count, 4.2f))]);
            Herd.PutRollCall(board);
        });

        // Cards in a row, and above them perhaps what they are compared with.
        Tap("Blackboard.Tap.IT_HorizontalGroup.IL_5.ICL_10", (board, make) => board.responseItems = Cards(board, make, 5, -0.6f));
        Tap("Blackboard.Tap.IT_HorizontalGroup.IL_2.ICL_10", (board, make) => board.responseItems = Cards(board, make, 2, -0.6f));
        Tap("Blackboard.Tap.IT_HorizontalGroup.IL_2.TL_1.ICL_10", (board, make) =>
            (board.targetItems, board.responseItems) = ([Shown(make.Put("Target", new(0, 2.1f), 2.8f))], Cards(board, make, 2, -2.3f, 3.9f)));
        Tap("Blackboard.Tap.IT_HorizontalGroup.IL_3.TL_1.TCL_10", (board, make) =>
            (board.targetItems, board.responseItems) = ([Shown(make.Put("Target", new(0, 1.5f), 4, several: true))], Row(board, 3, -2.9f, 2.8f, (under, i) => Tappable(make.Put($"Item{i}", default, CardSide, under: under)))));

        // Things that go to their families.
        foreach (var (name, several) in new[] { ("TCL_5", true), ("", false) })
            Drag($"Blackboard.Drag.IT_HorizontalGroup.TT_HorizontalGroup.IL_5.TL_5.ICL_5{(several ? $".{name}" : "")}", (board, make) =>
            {
                board.containers = Row(board, 5, 1.7f, 3, (under, i) => Family(make.Put($"Container{i}", default, CardSide, several: true, under: under), marked: !several));
                board.items = Row(board, 5, -2.6f, 3, (under, i) => Marked(Draggable(make.Put($"Item{i}", default, CardSide, several, under, Things + 3)), marked: !several));
            });

        // Things that wait in a panel at the side.
        Drag("Empty.Drag.IT_Panel.IL_5", (board, make) =>
        {
            const float side = 3.6f;
            board.containers = Each([new(-4.6f, -1.6f), new(-0.9f, -1.6f), new(2.8f, -1.6f)], (at, i) => Container(make.Put($"Container{i}", at, side, order: Back + 2)));
            foreach (var place in board.containers) place.Add<EduMatchableElement_singlePoint>(m => m.matchPoint = place);
            board.items = SidePanel.Put(board, make, 6, stays: true);
            board.onDragScale = new(side / SidePanel.Side);
        });
        Drag("Tree.Drag.IT_Panel.IL_3.ICL_3", (board, make) =>
        {
            board.containers = [Container(make.Put("Container0", new(-1.4f, -0.4f), 6, several: true))];
            board.items = SidePanel.Put(board, make, 3, stays: false);
        });
        Drag("FeedAnimal.Drag.IT_Panel.TL_1", (board, make) =>
        {
            board.containers = [Container(make.Put("Container0", new(-1.6f, -1), 7))];
            board.containers[0].Add<EduMatchableElement_mouth>();
            board.items = SidePanel.Put(board, make, 18, stays: false);
        });

        // Things that are joined by a line.
        List<EduLineAllCorrectTargetsLayout, EduHintsLine>("DrawLine.DrawLine", (board, make) =>
            (board.Places5, board.Places10) = (Neighbours(Each(Zigzag(5), (at, i) => Tappable(make.Put($"Few{i}", at + Vector2.UnitY, 2.2f)))), Neighbours(Each(Pairs(5), (at, i) => Tappable(make.Put($"Many{i}", at, 2.2f))))));

        // Animals that go into a paddock.
        Drag("AnimalPaddocks.Drag.IL_5", (board, make) => Paddock(board, make, 6, 3, counts: false));
        Drag("AnimalPaddocks.Drag.TT_Paddocks.IL_30.TL_3", (board, make) => Paddock(board, make, 10, CountSpots.Most, counts: false));
        Drag("AnimalPaddocks.Drag.TT_Paddocks.IL_30.TL_3.HC", (board, make) => Paddock(board, make, 10, CountSpots.Most, counts: true));
    }

    static void Tap(string name, Action<EduTapLayout, SlotMaker> put) => List<EduTapLayout, EduHintsTap>(name, put);

    static void Drag(string name, Action<EduDragLayout, SlotMaker> put) => List<EduDragLayout, EduHintsDrag>(name, (board, make) =>
    {
        (board.startDragSound, board.ignoreReactionSound) = ([Media.Find<Sound>(Sounds.Whoosh_1)!, Media.Find<Sound>(Sounds.Whoosh_2)!], Media.Find<Sound>(Sounds.Release));
        put(board, make);
    });

    static void List<TLayout, THints>(string name, Action<TLayout, SlotMaker> put) where TLayout : EduLayoutBase, new() where THints : EduHintsBase, new() =>
        Template.List(EduResourceLoader.GetLayoutKey(name), () =>
        {
            var root = new SceneObject(name) { LocalPosition = new(PlayArea.Middle, 0, 0), LocalScale = new(PlayArea.Scale) };
            root.Add<THints>();
            root.Add<TLayout>(layout =>
            {
                (layout.ItemsShowSound, layout.ItemsHideSound) = ([Media.Find<Sound>(Sounds.Show)!], [Media.Find<Sound>(Sounds.Hide)!]);
                (layout.RightReactionSound, layout.WrongReactionSound) = ([Media.Find<Sound>(Sounds.Right)!], [Media.Find<Sound>(Sounds.Wrong)!]);
                put(layout, new(root));
            });
            return root;
        });

    static SceneObject[] Each(IEnumerable<Vector2> places, Func<Vector2, int, SceneObject> put) => [.. places.Select(put)];

    // ---- where things lie ----

    static IEnumerable<Vector2> Rows(int inRow, float apart, params float[] heights) =>
        heights.SelectMany(y => Enumerable.Range(0, inRow).Select(i => new Vector2((i - (inRow - 1) / 2f) * apart, y)));

    static IEnumerable<Vector2> Zigzag(int count) => Enumerable.Range(0, count).Select(i => new Vector2((i - (count - 1) / 2f) * 2.65f, i % 2 == 0 ? -2.1f : 1.4f));

    /// <summary>One above the other, from left to right. Each lies next to the one before.</summary>
    static IEnumerable<Vector2> Pairs(int count) => Enumerable.Range(0, count * 2).Select(i => new Vector2((i / 2 - (count - 1) / 2f) * 2.75f, ((i + 1) / 2 % 2 == 0 ? -1.1f : 2.5f) + i / 2 % 2 * 0.5f));

    /// <summary>Ten places that look as if nobody had planned them.</summary>
    static IEnumerable<Vector2> Meadow() =>
        [new(-5.6f, 0.3f), new(-2.9f, 1), new(-0.1f, 0.4f), new(2.8f, 1.1f), new(5.6f, 0.3f), new(-5, -2.7f), new(-2.3f, -1.9f), new(0.6f, -2.8f), new(3.3f, -1.9f), new(5.8f, -2.8f)];

    /// <summary>Slots side by side, as large as there is room.</summary>
    static SceneObject[] Row(EduLayoutBase board, int count, float y, float height, Func<SceneObject, int, SceneObject> put)
    {
        var row = new SceneObject("Row", board.Object) { LocalPosition = new(0, y, 0) };
        var slots = Enumerable.Range(0, count).Select(i => put(row, i)).ToArray();
        // On wide screens the group draws its things apart, so they stand closer here.
        var (room, wide) = (PlayArea.Width / PlayArea.Scale, EduGamesScreenWidthUtility.GetXPosMultiplier());
        var side = MathF.Min(height, room / count / 1.1f);
        var step = MathF.Min(room / count, side * 1.45f);
        board.updatableGroups.Add(row.Add<HorizontalGroup3d>(g => (g.spacing, g.widthBound) = (CardSide * (step / side / wide - 1), count * step / wide)));
        return slots;
    }

    static SceneObject[] Cards(EduLayoutBase board, SlotMaker make, int count, float y, float height = 4.6f) => Row(board, count, y, height, (under, i) => make.PutCard($"Item{i}", CardSide, under));

    // ---- what they do ----

    /// <summary>Who lies near enough can be joined by a line.</summary>
    static SceneObject[] Neighbours(SceneObject[] places)
    {
        const float near = 5.3f;
        var points = Array.ConvertAll(places, place => place.Add<EduGamesGraphPoint>());
        foreach (var point in points) point.neightbors = [.. points.Where(other => other != point && Vector3.Distance(other.Object.LocalPosition, point.Object.LocalPosition) < near)];
        return places;
    }

    /// <summary>It can be dragged, and another one can be dragged to it.</summary>
    static SceneObject Twin(SceneObject slot)
    {
        Draggable(slot);
        slot.Get<CollisionDetector_default>()!.ignoreSameType = false;
        slot.Get<EduAnimatedCard_default>()!.disableAfterRightReaction = true;
        slot.Add<EduMatchableElement_singlePoint>(m => m.matchAnim = slot.Add<EduMatchAnimation_scaleToZero>());
        return slot;
    }

    static SceneObject Shown(SceneObject slot)
    {
        slot.Add<EduAnimatedCard_default>();
        return slot;
    }

    static SceneObject Family(SceneObject slot, bool marked)
    {
        Marked(Container(slot), marked).Add<EduMatchableElement_singlePoint>(m => m.matchPoint = new("Match", slot) { LocalPosition = new(0, -0.6f, 0) });
        return slot;
    }

    /// <summary>In lessons the plates of what belongs together have one colour. In tests that would give the answer away.</summary>
    static SceneObject Marked(SceneObject slot, bool marked)
    {
        if (marked) slot.Get<EduChangableBackgroudElement>()!.quadBack!.Add<EduCardHintBackground>();
        return slot;
    }

    static void Paddock(EduDragLayout board, SlotMaker make, int animals, int room, bool counts)
    {
        var paddock = new SceneObject("Container0", board.Object) { LocalPosition = new(3.4f, -0.9f, 0), Active = false };
        paddock.Add<BoxShape>(b => (b.Size, b.Trigger) = (new(6, 4.2f, Thick), true));
        new SceneObject("Fence", paddock).Add<Sprite>(s => (s.Picture, s.DrawnSize, s.Order) = (Media.Find<Picture>(Pictures.EduFence), new(6.8f, 4.6f), Back));
        var flash = Glowing(paddock, new(0, -0.3f), new(7, 4), 0.5f);
        // Few stand apart from each other, the first one in the middle.
        var places = room > 3 ? CountSpots.Of(room).Places.Select(at => new Vector2(at.X * 6.4f, at.Y * 4.2f)) : [new(0, 0.15f), new(-1.85f, -0.6f), new(1.85f, -0.6f)];
        paddock.Add<EduAnimalsPaddock>(p =>
        {
            (p.indication, p.matchScale) = (flash, new(room > 3 ? 0.66f : 0.76f));
            // On the fence, where no animal hides it, and beside the number of those that are in.
            (p.contentPoint, p.Order) = (new("Picture", paddock) { LocalPosition = new(counts ? -1.9f : 0, 2.6f, 0), LocalScale = new(0.65f) }, Things);
            // Who stands lower is nearer to the child.
            p.mathchPoints = [.. places.Select(at => new SceneObject("Spot", paddock) { LocalPosition = at.Deep(at.Y * 0.05f) })];
            if (counts) p.countIndicator = CountSign.Put(paddock, new(0, 2.6f));
            p.matchEffect = Praise.Found(paddock);
        });
        paddock.Add<EduAnimatedCard_default>(c => c.rightReactionAnimType = EduCard.AnimType.Empty);
        board.containers = [paddock];
        board.items = Each(animals > 6 ? Rows(3, 1.9f, 2, -0.1f, -2.2f).Append(new(0, -4.2f)) : Rows(2, 2.8f, 2, -0.6f, Feet + 0.2f), (at, i) => Draggable(make.Put($"Item{i}", at - new Vector2(3.9f, 0), animals > 6 ? 2 : 2.5f, order: Things + 3)));
    }
}
