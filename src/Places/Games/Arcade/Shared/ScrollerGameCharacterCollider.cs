namespace Places.Games.Arcade.Shared;

/// <summary>Stands beside a collider of the one who runs, and tells what he touches.</summary>
public sealed class ScrollerGameCharacterCollider : Component
{
    public Signal<SceneObject> TriggerEnter { get; set; } = new();
    public Signal<SceneObject> CollisionEnter { get; set; } = new();

    public override void OnTriggerStart(Collider other) => TriggerEnter.Send(other.Object);
    public override void OnContactStart(Contact contact) => CollisionEnter.Send(contact.Other.Object);
}
