namespace Game.Edu.Places;

/// <summary>What has wheels rolls into the picture and out of it, where others grow and shrink. It leaves to the right.</summary>
sealed class Rolls : EduSingleAnimation
{
    /// <summary>Units of the board until nothing of it is seen any more.</summary>
    const float Way = 21;

    public float Time { get; set; } = 1;
    public bool Away { get; set; }
    public bool FromRight { get; set; }

    public override void StartAnim()
    {
        Object.StopMotion();
        // Rows have different scales, but all that rolls together is equally fast.
        var way = new Vector3(Object.GetAbove<EduLayoutBase>()!.Object.WorldScale.X / Object.Parent!.WorldScale.X * Way, 0, 0);
        if (Away) Object.MoveBy(way, Time).Ease(Ease.QuadIn);
        else
        {
            Object.LocalScale = Vector3.One;
            var place = Object.LocalPosition;
            Object.LocalPosition += FromRight ? way : -way;
            Object.MoveTo(place, Time, local: true).Ease(Ease.QuadOut);
        }
    }

    public static void Put(SceneObject slot, float time = 1, bool fromRight = false)
    {
        var card = slot.Get<EduAnimatedCard_default>()!;
        (card.showAnim, card.showAnimTime) = (slot.Add<Rolls>(r => (r.Time, r.FromRight) = (time, fromRight)), time + 0.05f);
        PutAway(slot, time);
    }

    public static void PutAway(SceneObject slot, float time)
    {
        var card = slot.Get<EduAnimatedCard_default>()!;
        (card.hideAnim, card.hideAnimTime) = (slot.Add<Rolls>(r => (r.Time, r.Away) = (time, true)), time + 0.05f);
    }
}
