/*
 * Switches the whole music group between two sound snapshots: pressing enters the muffled one in
 * 0.35 seconds, and letting go returns to the open one in 0.7. The bubbles are built on waking but
 * wait for the press, and stop with the release.
 */
namespace Places.Showrooms;

/// <summary>While a finger holds it, all music sounds as if it came from under water.</summary>
public sealed class DeepShell : Component, IPress
{
    static readonly SoundSnapshot Deep = new((ShowroomSound.Music, 0.8f, 420)), Open = new((ShowroomSound.Music, 1, 0));

    ParticleSource bubbles = null!;

    public override void OnWake()
    {
        ShowroomSound.Show(Pictures.SeaShell, default, 0, Object);
        Object.Add<Springy>();
        Object.Add<Breathing>(b => { b.Rock = 3; b.Seconds = 4; });
        Object.Add<BallShape>(b => b.Radius = 1.1f);
        Object.Add<Speaker>(s => s.Volume = 0.6f);
        bubbles = new SceneObject("Bubbles", Object).Add<ParticleSource>(p =>
        {
            p.Picture = Media.Find<Picture>(Pictures.Bubble);
            p.Rate = 14; p.Life = (0.8f, 1.8f); p.Speed = (1, 2.6f); p.Shape = EmitShape.Box(1.6f, 0.4f); p.Size = (0.12f, 0.4f); p.Order = 5; p.PlaysItself = false;
        });
    }

    public void OnPress(Touch touch)
    {
        Deep.Enter(0.35f);
        bubbles.Play();
        Object.PlayOnce(Sounds.Bubble_3);
    }

    public void OnRelease(Touch touch)
    {
        Open.Enter(0.7f);
        bubbles.Stop();
        Object.PlayOnce(Sounds.Drop_1);
    }

    /// <summary>
    /// If the shell is disabled while it is held, the release may never reach it. The snapshots act
    /// on the shared music group, which would otherwise stay muffled after the shell has gone.
    /// </summary>
    public override void OnDisabled() => Open.Enter();
}
