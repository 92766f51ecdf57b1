namespace Game.Edu.Places;

/// <summary>Where the things of a slot stand when it is no card, and how they go from there to somewhere else.</summary>
static class Seating
{
    /// <summary>The slot has something of its own in place of the plate.</summary>
    public static void HidePlate(this SceneObject slot) => slot.Get<EduChangableBackgroudElement>()!.quadBack!.Get<Sprite>()!.Picture = null;

    /// <summary>Gives a slot that shows a single thing another size, for fingers and in its row.</summary>
    public static void Widen(this SceneObject slot, float width, float height)
    {
        var size = new Vector3(width, height, SlotMaker.Thick);
        (slot.Get<EduInitableGameElement_single>()!.size, slot.Get<BoxShape>()!.Size) = (size, size);
    }

    /// <summary>Puts the slots of a row closer together or further apart.</summary>
    /// <param name="step">From one to the next, where a card is 1.6 wide.</param>
    /// <param name="width">The room for all, in units of the board.</param>
    /// <param name="most">They don't get larger than that, however much room there is.</param>
    /// <returns>The length of a step on the board.</returns>
    public static float Align(this SceneObject[] slots, float step, float width, float most)
    {
        var (row, wide) = (slots[0].Parent!.Get<HorizontalGroup3d>()!, EduGamesScreenWidthUtility.GetXPosMultiplier());
        var scale = MathF.Min(width / (slots.Length * step), most);
        (row.spacing, row.widthBound) = (step / wide - slots[0].Get<BoxShape>()!.Size.X, slots.Length * step * scale / wide);
        return step * scale;
    }

    /// <summary>They stand side by side on the ground, in place of a pattern as on dice.</summary>
    public static void InRow(this EduUniversalCardPresetInitializer[] patterns, float width, float height, float ground)
    {
        foreach (var pattern in patterns)
        {
            var room = MathF.Min(width / pattern.points.Length, height);
            foreach (var (i, point) in pattern.points.Index())
                (point.LocalPosition, point.LocalScale) = (new((i - (pattern.points.Length - 1) / 2f) * room, ground + room * 0.48f, 0), new(room * 0.48f));
        }
    }

    /// <summary>Hops in a high arc onto something else, and goes where that goes from then on.</summary>
    public static Tween HopInto(this SceneObject thing, SceneObject goal, Vector3 at, float size, float height, float seconds = 0.6f)
    {
        thing.MoveUnder(goal);
        var (from, before) = (thing.LocalPosition, thing.LocalScale);
        return thing.Value(0, 1, seconds, way =>
        {
            thing.LocalPosition = Vector3.Lerp(from, at, way) + new Vector3(0, height * Calc.Arc(way), 0);
            thing.LocalScale = Vector3.Lerp(before, new(size), way);
        }).Ease(Ease.SineBoth);
    }
}
