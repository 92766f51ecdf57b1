namespace Game.Input.Pads;

// Levels and scripts keep these by number, so the order stays.

public enum PadInteractType { Default, Disabled, Right, Wrong, Pushed, Favorite }

public enum PadMarkType { None, Check, Cross }

/// <summary>How a pad shows its state: by another skin, or by its size.</summary>
public enum PadInteractMode { SwitchSkin, Scale }

public enum PadMoveType { Static, ZoomIn, FallDown, ZoomOut }

public enum PadAnimationType { None, Idle, Right, Wrong }

/// <summary>What a group's names mean: pictures on its pads, or the pads' own faces.</summary>
public enum PadIconType { PadContent, PadSkin }

/// <summary>In which rhythm the pads of a group come and go.</summary>
public enum PadGroupAnimationType { Simultaneously, Random, Line }
