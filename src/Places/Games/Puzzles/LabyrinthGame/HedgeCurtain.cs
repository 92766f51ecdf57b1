namespace Places.Games.Puzzles.LabyrinthGame;

/// <summary>Hedges grow up before the picture and sink again. Meanwhile the garden can change.</summary>
public sealed class HedgeCurtain : Component
{
    /// <summary>How far it stands before the camera, and how large its hedges are.</summary>
    const float Ahead = 6, Size = 0.56f;
    const float Growing = 0.45f, Sinking = 0.6f, Stays = 0.15f;
    /// <summary>Seconds from one column to the next.</summary>
    const float Wave = 0.025f;

    readonly List<SceneObject> columns = [];
    float hidden;

    public Camera Eye { get; set; } = null!;

    public override void OnStart()
    {
        var corner = Object.ToLocal(Eye.FromView(new(0, 0, Ahead)));
        var (wide, high) = ((int)MathF.Ceiling(-corner.X * 2 / Size) + 1, (int)MathF.Ceiling(-corner.Y * 2 / Size) + 1);
        // What juts out on top is below the picture, too.
        hidden = -(high + 1) * Size;
        for (var x = 0; x < wide; x++)
        {
            var column = new SceneObject("Column", Object) { LocalPosition = new(corner.X + x * Size, hidden, Ahead), Active = false };
            for (var y = 0; y < high; y++) PalaceGarden.CurtainHedge(column, new(0, corner.Y + y * Size, 0), (x + y) % 2 == 0).LocalScale = new(Size);
            columns.Add(column);
        }
    }

    void Rustle() => Object.PlayOnce(Sounds.Rustle);

    /// <summary>Nobody sees what happens behind it.</summary>
    public void Pass(Action behind)
    {
        Rustle();
        for (var i = 0; i < columns.Count; i++)
        {
            columns[i].Active = true;
            columns[i].MoveY(0, Growing, local: true).Ease(Ease.BackOut).Delay(i * Wave);
        }
        After(Growing + columns.Count * Wave + Stays, () =>
        {
            behind();
            Rustle();
            for (var i = 0; i < columns.Count; i++)
            {
                var column = columns[i];
                column.MoveY(hidden, Sinking, local: true).Ease(Ease.SineIn).Delay(i * Wave).Then(() => column.Active = false);
            }
        });
    }
}
