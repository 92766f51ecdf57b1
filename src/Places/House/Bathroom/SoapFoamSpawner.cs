namespace Places.House.Bathroom;

/// <summary>Lays out foam when the scene is built: on the water, and on the friend.</summary>
public sealed class SoapFoamSpawner : Component
{
    const float Step = 0.04f, Scatter = 0.02f;

    public Template part { get; set; } = null!;
    public List<SceneObject> faceClusters { get; set; } = [];

    /// <summary>5 by 4 clusters, which begin at this object and go to the right and into the depth.</summary>
    public void SpawnBath()
    {
        var clusters = new SceneObject[5, 4];
        for (var i = 0; i < 5; i++)
            for (var j = 0; j < 4; j++) clusters[i, j] = new("cluster", Object) { Position = Object.Position + new Vector3(0.2f * i + 0.1f, 0, 0.2f * j + 0.1f) };
        for (var i = 0; i < 23; i++)
            for (var j = 0; j < 17; j++) Put(Object.Position + new Vector3(Step * i + (j % 2 == 1 ? Step / 2 : 0), 0, Step * j), clusters[i / 5, j / 5]);
    }

    /// <summary>3 by 3 pieces on each place of the body. They look away from this object, which is inside him.</summary>
    [Inspected] public void SpawnFace()
    {
        foreach (var cluster in faceClusters)
        {
            for (var i = 0; i < 3; i++)
                for (var k = 0; k < 3; k++) Put(cluster.Position + new Vector3(Step * i + (k == 1 ? Step / 2 : 0) - 0.06f, Step * k - 0.06f, 0), cluster);
            cluster.LookAt(cluster.Position + cluster.Position - Object.Position);
        }
    }

    void Put(Vector3 place, SceneObject cluster)
    {
        var piece = part.Create(cluster);
        piece.Position = place + World.Looks.InSphere(Scatter);
    }
}
