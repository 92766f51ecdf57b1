namespace Engine.Particles;

/// <summary>A particle has touched a collider of this object, here.</summary>
public readonly record struct ParticleHit(ParticleSource Source, SceneObject Object, Vector3 Point);

/// <summary>For components of an object that wants to know what flies against it.</summary>
public interface IParticleHit
{
    void OnParticleHit(ParticleHit hit);
}
