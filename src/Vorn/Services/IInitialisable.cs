namespace Vorn.Services;

/// <summary>For runtime services that need other services. When the first one is initialised, all of them already exist.</summary>
public interface IInitialisable
{
    void Initialize();
    void Shutdown();
}
