using System.Text.Json.Serialization;
using Game.Ui.Result;

namespace Game.Play;

/// <summary>
/// How a game went. It goes to the server as JSON with the names of its fields, so they stay. Each game derives a record with fields of its own.
/// </summary>
public class GameOutputParametersBase
{
    /// <summary>Seconds of play. The base of all games counts them, unless the game does.</summary>
    public float time;
    public bool success;
    /// <summary>How often the child touched the host.</summary>
    public int heroClicks;
    /// <summary>True when the game was ended by the back button or at bedtime.</summary>
    public bool exitFromOutside;
    /// <summary>Stars that the child needs to go on; -1 leaves it to the block.</summary>
    public int starsTargetForNext = -1;
    public int level;
    public int starsResult;
    public bool exitByBackButton;
    /// <summary>The child has lost by the rules of the game. The stars are for the record only: nobody celebrates, and the child is invited to try again.</summary>
    [JsonIgnore] public bool Lost { get; set; }
    /// <summary>The child isn't asked what to do next: what the block says for this end follows at once, such as an easier game after a loss.</summary>
    [JsonIgnore] public bool LeadsOn { get; set; }
    /// <summary>What the child chose on the panel with the stars.</summary>
    public GameResultPanel.ExitActionType exitAction;
}

/// <summary>One round of a game that keeps them.</summary>
public class BaseGameRoundOutputParameters
{
    public int time;
    public bool success;
    public int hints;
}
