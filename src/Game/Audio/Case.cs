namespace Game.Audio;

/// <summary>How Russian bends a name, from "who?" to "about whom?".</summary>
public enum Case { None, Im, Rod, Dat, Vin, Tvor, Pred }
