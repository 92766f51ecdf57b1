using Places.Games.Arcade.Shared;

namespace Places.Games.Arcade.SkyscraperGame;

// What the game can do and its own course doesn't need: houses by hand, and clamps that hold exact floors.
public sealed partial class SkyscraperGameController
{
    int perfectCount;
    SkyscraperGameElementHolder? currentHolder;

    /// <summary>A pair of clamps. New ones stand beside it.</summary>
    public SceneObject? holderTemplate { get; set; }
    /// <summary>So far off a floor may lie to be held, in units.</summary>
    public float perfectRange { get; set; } = 0.1f;

    /// <summary>Takes all blocks away, the last one first.</summary>
    public void ResetFloors()
    {
        for (var i = createdFloors.Count - 1; i >= 0; i--) Remove(createdFloors[i]);
        createdFloors.Clear();
        currentFloorsCount = 0;
    }

    public void ResetCamera() => cameraControl.MoveToStartPos();

    public void StartNextLevel(int levelIndex)
    {
        ResetFloors();
        ResetCamera();
        StartGame();
    }

    public void StartGame()
    {
        CreateFloor(isRoof: false);
        canPlace = true;
    }

    public IEnumerator<Wait> WaitAndCreateFloor()
    {
        canPlace = false;
        yield return Wait.Seconds(1.5f);
        if (createdFloors.Count > 1 && currentFloor is not null) cameraControl.GoUp(HeightOf(currentFloor));
        StartGame();
    }

    public void CalculateHoldersPosition(SkyscraperGameElement element)
    {
        if (element.xDiff > perfectRange)
        {
            perfectCount = 0;
            currentHolder.Alive()?.Remove();
            currentHolder = null;
            return;
        }
        perfectCount++;
        if (currentHolder.Alive() is null)
        {
            var made = holderTemplate!.Clone(holderTemplate.Parent);
            (made.Active, made.Position) = (true, element.Object.Position);
            currentHolder = made.Get<SkyscraperGameElementHolder>()!;
        }
        currentHolder!.SetToElement(element, perfectCount);
        if (perfectCount == 3) (perfectCount, currentHolder) = (0, null);
    }
}
