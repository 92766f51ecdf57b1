namespace Game.Edu.Places;

/// <summary>What has wheels comes from the left and leaves to the right, where others grow and shrink.</summary>
sealed class Rolls : EduSingleAnimation
{
    const float Way = 12, Time = 1;

    public bool Away { get; set; }

    public override void StartAnim()
    {
        Object.StopMotion();
        Object.LocalScale = Vector3.One;
        if (Away) Object.MoveBy(new(Way, 0, 0), Time).Ease(Ease.QuadIn);
        else
        {
            var place = Object.LocalPosition;
            Object.LocalPosition -= new Vector3(Way, 0, 0);
            Object.MoveTo(place, Time, local: true).Ease(Ease.QuadOut);
        }
    }

    public static void Put(SceneObject slot)
    {
        var card = slot.Get<EduAnimatedCard_default>()!;
        (card.showAnim, card.hideAnim) = (slot.Add<Rolls>(), slot.Add<Rolls>(r => r.Away = true));
    }
}
