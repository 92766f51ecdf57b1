using Game.Audio;
using Game.Characters.Commands.Reactions;

namespace Game.Ui.Result.Elements;

/// <summary>The friend who hosted the game claps for the child and praises him.</summary>
public sealed class WindowElement_clappedZimble : ResultWindowElement, IPress
{
    const float Size = 560;
    static string Praise => CharacterComplexCommandGamePass.SoundBankIds[0];
    static string Goodbye => CharacterComplexCommandGameOver.SoundBankIds[0];

    PartyStage? stage;
    LivePicture? picture;

    public static WindowElement_clappedZimble Create(SceneObject under)
    {
        var place = new SceneObject("Friend", under);
        place.Add<Box>(b => b.Size = new(Size));
        place.LocalPosition = new(-335, -45, 0);
        var shadow = place.AddImage(Pictures.Shadow, 0, -222, 1.3f);
        shadow.Tint = Color.Of("#8A1F78").Fade(0.7f);
        // The touch area is smaller than his picture, so that the child can reach the balloons beside him.
        var hand = new SceneObject("Touch", place).Add<Image>(i => (i.Tint, i.Box.Size) = (Color.Clear, new(230, 330)));
        hand.Object.LocalPosition = new(0, -60, 0);
        return place.Add<WindowElement_clappedZimble>();
    }

    /// <summary>Call it behind a curtain, because it takes a moment.</summary>
    public void Invite(CharacterNamesEnum who)
    {
        if (stage.Alive()?.Who == who) return;
        stage.Alive()?.Object.Destroy();
        picture.Alive()?.Object.Destroy();
        var place = Object.Scene.Put("Result stage");
        place.Position = new(0, -700, 0);
        stage = place.Add<PartyStage>(s => s.Who = who);
        const float hat = Size * PartyStage.RoomForHat / FriendStage.High;
        var image = new SceneObject("Picture", Object) { LocalPosition = new(0, hat / 2, 0) }.Add<Image>(i => (i.TakesTouches, i.Box.Size) = (false, new(Size + hat)));
        picture = image.Object.Add<LivePicture>(p => p.Camera = stage.Eye);
        place.Active = Object.Active;
    }

    public override IEnumerator<Wait> SetActive(bool isActive)
    {
        if (!Switch(isActive)) yield break;
        if (stage is null) Invite(CharacterNamesEnum.Zimble);
        Present(isActive);
        if (!isActive) yield break;
        stage!.Claps = windowContext is not { WithoutStar: true };
        // A child without a star hears some encouragement, unless the host has just comforted him.
        if (!stage.Claps && !HasJustSaid("GameLost") && !HasJustSaid("GameLostLate")) Say("InspireUser");
        else if (stage.Claps && !HasJustSaid(Praise) && !HasJustSaid(Goodbye)) Say(windowContext is { ShowsDrawing: true } ? "EmotionJoy" : Praise);
        Object.LocalScale = new(0.6f);
        Object.ScaleTo(1, 0.7f).Ease(Ease.BackOut);
        if (stage.Claps) WindowBursts.Behind(Object);
        PlayOnce(Sounds.Jump);
        yield return Wait.Seconds(1);
    }

    /// <summary>Some games end with a line of this group, and one is enough.</summary>
    bool HasJustSaid(string group) =>
        ServiceLocator.Resolve<CharactersService>()?.GetCharacterByName(stage!.Who)?.Object.Get<CharacterPivot>()?.AudioSource?.Sound is { } lastWords
        && SoundBank.Instance.GetAllSoundsById(stage.Who, group)?.Exists(line => SoundBank.Instance.GetSound(line) == lastWords) == true;

    public bool Speaks => stage.Alive()?.Voice.Playing == true;

    /// <summary>A line about a subject of the <see cref="SoundBank"/>.</summary>
    public void Say(string subject)
    {
        if (!IsActive) return;
        // A game may end by itself while its host is still saying something.
        ServiceLocator.Resolve<CharactersService>()?.HushAllBut(CharacterNamesEnum.None);
        stage!.Voice.Sound = SoundBank.Instance.GetSoundById(stage.Who, subject);
        stage.Voice.Play();
    }

    void Present(bool isThere)
    {
        Object.Active = isThere;
        stage?.Object.Active = isThere;
    }

    public override void Reset() => Present(false);

    void IPress.OnPress(Touch touch)
    {
        stage?.Poke();
        windowContext?.Played();
        PlayOnce(World.Looks.Of([Sounds.Squeak_1, Sounds.Squeak_2]), 0.7f);
    }

    void IPress.OnRelease(Touch touch) { }
}
