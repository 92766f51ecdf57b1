namespace Vorn.Services;

/// <summary>For runtime services that need the others: all of them exist when the first one is initialised.</summary>
public interface IInitialisable
{
    void Initialize();
    void Shutdown();
}
