using Game.Characters.Props;
using Game.Effects;
using Game.Input;

namespace Places.Games.Drawing.Shared.Roof;

/// <summary>What the child paints with, in a row below the sheet: pigeons with pots of paint, the brush, and the sponge.</summary>
sealed class Flock
{
    const float Apart = 1.36f, High = 1.5f, Y = -5.22f;
    public static readonly PaintTool Thick = new(0.95f);
    static readonly PaintTool Wet = new(1.5f, Erases: true);

    public SceneObject Object { get; }
    public List<InteractableObject> Pigeons { get; }
    public InteractableObject Brush { get; }
    public InteractableObject Sponge { get; }
    public List<SceneObject> Tools => [.. Pigeons.Append(Brush).Append(Sponge).Select(static t => t.Object)];

    public Flock(SceneObject board, float middle)
    {
        // White paint isn't needed where a sponge is.
        var colors = PaintColors.OnPaper.Where(static c => c != PaintColors.White).ToList();
        var count = colors.Count + 2;
        var half = 5.4f * Screen.Width / Screen.Height;
        var size = MathF.Min(1, (2 * half - 2.8f) / (count * Apart));
        Object = new("Flock", board) { LocalPosition = new(MathF.Max(middle, 0.2f - half + count * Apart * size / 2), Y, 0), LocalScale = new(size) };
        Pigeons = [.. colors.Select((color, i) => PutPigeon(color, i + 1, Place(i)))];
        Brush = PutTool(Pictures.RoofBrush, 9, Thick, BrushInstrumentType.Brush, Place(count - 2));
        // Its hair shows with which colour it paints.
        var hair = Brush.Object.GetBelow<Sprite>()!.Object.AddSprite(Pictures.RoofBrushHair, 0, 0, 23);
        Brush.Object.Add<PaintBrush>(p => p.DrawnPaint = hair);
        Sponge = PutTool(Pictures.RoofSponge, 0, Wet, BrushInstrumentType.Eraser, Place(count - 1));

        float Place(int i) => (i - (count - 1) / 2f) * Apart;
    }

    InteractableObject PutPigeon(PaintColor color, int id, float x)
    {
        var (thing, look) = PutTouchable($"Pigeon{id}", x);
        look.Add<PaintPigeon>(p => p.Paint = color.Color);
        thing.Add<PaintKitGamePaintButton>(b => (b.id, b.color, b.brush) = (id, color.Color, Thick));
        return thing.Get<InteractableObject>()!;
    }

    InteractableObject PutTool(string picture, int id, PaintTool tool, BrushInstrumentType type, float x)
    {
        var (thing, look) = PutTouchable(picture, x);
        var drawn = look.AddSprite(picture, 0, 0.05f, 24).Object;
        drawn.LocalScale = new(0.78f);
        thing.Add<PaintKitGameToolButton>(b => (b.id, b.Brush, b.Type) = (id, tool, type));
        var touched = thing.Get<InteractableObject>()!;
        touched.OnInteractableInput += (input, _) =>
        {
            if (input != InputType.MouseDownOnTarget) return;
            drawn.Punch(new Vector3(0.25f, -0.2f, 0), 0.5f);
            thing.PlayOnce(type == BrushInstrumentType.Eraser ? Sounds.Squish : Sounds.PaintTouch_1);
        };
        return touched;
    }

    (SceneObject Thing, SceneObject Look) PutTouchable(string name, float x)
    {
        var thing = new SceneObject(name, Object) { LocalPosition = new(x, 0, 0) };
        var look = new SceneObject("Look", thing);
        thing.Add<BoxShape>(b => (b.Center, b.Size) = (new(0, High / 2, 0), new(Apart, High, 0.1f)));
        thing.Add<InteractableObject>();
        thing.Add<Speaker>();
        thing.Add<UnhideEffect>(u => u.SceneObjects = [look]);
        return (thing, look);
    }
}
