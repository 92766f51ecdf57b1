namespace Game.Audio;

/// <summary>The six grammatical cases of a Russian name.</summary>
public enum Case { None, Im, Rod, Dat, Vin, Tvor, Pred }
