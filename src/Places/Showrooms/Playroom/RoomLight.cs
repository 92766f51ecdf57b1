namespace Places.Showrooms.Playroom;

/// <summary>Makes it night when the child taps the lamp or slides a finger over it.</summary>
public sealed class RoomLight : Component
{
    const float Dusk = 0.35f;

    bool lit = true;

    public Sprite Glow { get; set; } = null!;
    public Sprite Night { get; set; } = null!;
    public Playmate Friend { get; set; } = null!;

    public override void OnStart()
    {
        (Glow.Object.LocalScale, Glow.Glow, Glow.Tint) = (new(5.5f), 1, Color.Of("#FFB84D").Fade(0.26f));
        Night.Tint = Color.White.Fade(0);
        Object.Get<ActiveObjectInputHandlersController>()!.HandlerEvent += happened =>
        {
            if (happened == InputHandlersControllerEventEnum.Tap) Switch();
        };
    }

    void Switch()
    {
        lit = !lit;
        Object.PlayOnce(lit ? Sounds.SwitchOn : Sounds.SwitchOff);
        Object.Get<Sprite>()!.Picture = Media.Find<Picture>(lit ? Pictures.LampShadeLit : Pictures.LampShadeDark);
        Night.Object.FadeTo(lit ? 0 : 1, Dusk).Ease(Ease.SineBoth);
        Glow.Object.FadeTo(lit ? 0.26f : 0, Dusk).Ease(Ease.SineBoth);
        Friend.Do("Look");
    }
}
