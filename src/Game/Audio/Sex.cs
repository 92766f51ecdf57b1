namespace Game.Audio;

public enum Sex { Male, Female }
