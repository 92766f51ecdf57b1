using Places.Games.Drawing.DotToDotGame;

namespace Places.Showrooms;

/// <summary>The editor for pictures whose dots a child connects.</summary>
public sealed class ShowroomDots : DotToDotGame
{
    public override IReadOnlyList<string> MediaFolders => [.. base.MediaFolders, "Games/Drawing/DotToDotGame"];
    public override bool Playable => false;
    protected override bool Edits => true;
}
