namespace Places.Showrooms.HippoMarket;

/// <summary>Throws pictures in an arc over everything else. The goal may move while they fly.</summary>
public static class Flying
{
    public static SceneObject Throw(SceneObject air, Picture picture, Vector3 from)
    {
        var thing = new SceneObject(picture.Name, air);
        thing.Add<Image>(i => (i.Picture, i.TakesTouches) = (picture, false));
        thing.Position = from;
        return thing;
    }

    /// <summary>Throws a thing from where it is now.</summary>
    public static void FlyTo(this SceneObject thing, Func<Vector3> goal, float high, float size, float seconds, Action landed)
    {
        var (from, before) = (thing.Position, thing.LocalScale);
        var spin = World.Looks.Float(-1, 1) < 0 ? -360 : 360;
        thing.Value(0, 1, seconds, share =>
        {
            thing.Position = Calc.Lerp(from, goal(), share) + new Vector3(0, high * Calc.Arc(share), 0);
            thing.LocalScale = Calc.Lerp(before, new Vector3(size), share);
            thing.LocalAngles = new(0, 0, spin * share);
        }).Ease(Ease.Linear).Then(landed);
    }
}
