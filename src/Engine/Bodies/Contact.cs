namespace Engine.Bodies;

/// <summary>Two solid things that touch. <see cref="Speed"/> is the speed of the other one relative to mine, just before the hit.</summary>
public readonly record struct Contact(Collider Mine, Collider Other, Vector3 Speed, Vector3 Point);
