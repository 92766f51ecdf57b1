namespace Game.Video;

sealed partial class FilmShelf
{
    static FilmShelf? instance;

    /// <summary>The one that came with the game.</summary>
    public static FilmShelf Instance => instance ??= new(Media.Find<string>(Texts.Films)!);
}
