namespace Game.Core.Data;

public static class ArrayUtil
{
    /// <summary>In place, every order as likely as another.</summary>
    public static void Shuffle<T>(T[] array) => World.Luck.Shuffle(array);

    /// <summary>1, 2, 3 and so on.</summary>
    public static void FillInt(int[] array)
    {
        for (var i = 0; i < array.Length; i++) array[i] = i + 1;
    }
}
