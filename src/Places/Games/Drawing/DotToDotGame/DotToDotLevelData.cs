using Game.Edu.Elements;
using Game.Edu.Flow;

namespace Places.Games.Drawing.DotToDotGame;

/// <summary>A hidden picture: a photograph of an animal, which at the end gets up from just where the photograph was.</summary>
public sealed class DotToDotLevelData
{
    /// <summary>Into this it fits, in units of the cloth.</summary>
    static readonly Vector2 Room = new(12, 8.8f);
    const float PixelsPerUnit = 100;

    public required Picture sprite { get; init; }
    /// <summary>A <see cref="DotShape"/> as text.</summary>
    public required string config { get; init; }
    public required Template animTemplate { get; init; }
    public Sound? animalAudioClip { get; init; }

    public static string TextOf(int number) => $"DotToDotLevel{number}";

    /// <param name="number">One of <see cref="DotPictures"/>.</param>
    /// <param name="loaded">Hears null when there is no such picture.</param>
    public static IEnumerator<Wait> Load(int number, Action<DotToDotLevelData?> loaded)
    {
        var name = DotPictures.AnimalOf(number);
        if (name is null || Template.Named(EduResourceLoader.GetResourceKey($"Animals/{name}")) is not { } animal)
        {
            loaded(null);
            yield break;
        }
        var sitter = animal.Create();
        sitter.Position = new(0, -900, 0);
        // Nobody blinks now.
        sitter.GetBelow<Animator>()?.Play("Breathe", 0, layer: 1);
        yield return Wait.Frame;
        yield return Wait.Frame;
        var (middle, size) = (sitter.Bounds.Center - sitter.Position, sitter.Bounds.Size);
        var photo = Portrait.Of(sitter, (int)(PixelsPerUnit * MathF.Min(Room.X / size.X, Room.Y / size.Y) * MathF.Max(size.X, size.Y)));
        sitter.Destroy();
        var scale = photo.PixelsPerUnit / PixelsPerUnit;
        loaded(new()
        {
            sprite = new(photo.Texture) { PixelsPerUnit = PixelsPerUnit },
            config = Media.TryFind<string>(TextOf(number), out var shape) ? shape : "",
            animTemplate = new(name, () =>
            {
                var place = new SceneObject(name);
                var one = animal.Create(place);
                (one.LocalScale, one.LocalPosition) = (new(scale), (-middle * scale) with { Z = 0 });
                return place;
            }),
            animalAudioClip = Media.TryFind<Sound>($"Call.{name}", out var cry) ? cry : null
        });
    }
}
