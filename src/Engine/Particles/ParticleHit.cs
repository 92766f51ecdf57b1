namespace Engine.Particles;

/// <summary>A particle that has touched a collider of this object, and where.</summary>
public readonly record struct ParticleHit(ParticleSource Source, SceneObject Object, Vector3 Point);

/// <summary>For components that want to know which particles hit their object.</summary>
public interface IParticleHit
{
    void OnParticleHit(ParticleHit hit);
}
