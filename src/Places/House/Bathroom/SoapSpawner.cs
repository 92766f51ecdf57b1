namespace Places.House.Bathroom;

/// <summary>Strews foam over the skin of a body when a scene is built. The pieces stay where the skin is at rest.</summary>
public sealed class SoapSpawner : Component
{
    const float Share = 0.05f, Scatter = 0.01f;

    public Template part { get; set; } = null!;

    [Inspected(Mode = ExecuteMode.Edit)] public void Spawn()
    {
        var skin = Object.Get<SkinnedModel>()?.Mesh?.Positions ?? [];
        Log.Info($"{skin.Length}");
        foreach (var corner in skin)
        {
            if (!World.Looks.Likely(Share)) continue;
            var piece = part.Create(Object);
            (piece.Position, piece.Turn) = (Object.Position + corner + World.Looks.InSphere(Scatter), Object.Turn);
            piece.LocalScale *= 0.7f + 0.6f * World.Looks.Float();
        }
    }
}
