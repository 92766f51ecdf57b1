using Game.Audio;
using Game.Characters;
using Game.Characters.Looks;

namespace Places.Games.Puzzles.RotatePuzzleGame;

/// <summary>The little house of the cuckoo, who is on holiday. At noon Red comes out.</summary>
public sealed class CuckooHouse : Component
{
    const float Size = 0.62f;
    static readonly Vector3 Inside = new(0, -0.32f, -0.06f), Outside = new(-0.05f, -0.335f, -0.14f);

    readonly List<SceneObject> doors = [];
    Speaker voice = null!;
    Playmate red = null!;

    public override void OnWake()
    {
        voice = Object.Add<Speaker>();
        Object.AddSprite(Pictures.CuckooHouse, 0, 0, order: 2).Object.LocalScale = new(0.2f);
        foreach (var side in new[] { -1, 1 })
        {
            var door = new SceneObject("Door", Object) { LocalPosition = new(side * 0.186f, -0.1f, 0), LocalScale = new(side * -0.2f, 0.2f, 0.2f) };
            door.AddSprite(Pictures.CuckooDoor, 0, 0, order: 3);
            doors.Add(door);
        }
        red = Playmate.Create(new Red(), Inside, Size, Object);
        red.Object.Active = false;
        Object.Answers(Sounds.Knock_1);
    }

    public void Open()
    {
        voice.PlayOnce(Media.Find<Sound>(Sounds.BellRing));
        foreach (var door in doors) door.ScaleTo(new Vector3(door.LocalScale.X * -0.45f, 0.2f, 0.2f), 0.5f).Ease(Ease.BackOut);
        (red.Object.Active, red.Object.LocalScale) = (true, new(Size * 0.3f));
        red.Object.ScaleTo(Size, 0.7f).Ease(Ease.BackOut);
        red.Object.MoveTo(Outside, 0.7f, local: true).Ease(Ease.BackOut);
    }

    public void Call(string line)
    {
        red.Do("Wave");
        var mouth = red.Object.Get<Speaker>()!;
        mouth.Sound = ServiceLocator.Resolve<AudioService>()?.GetVoiceAudioClip(line);
        mouth.Play();
    }

    public bool HasCalled => !red.Object.Get<Speaker>()!.Playing;

    public void Bow() => red.Do("Laugh");
}
