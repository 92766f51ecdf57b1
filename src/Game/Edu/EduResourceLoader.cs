namespace Game.Edu;

public static class EduResourceLoader
{
    public static string GetBundleKeyByResourcePack(string pack) => $"edu{pack}";
    public static string GetBundleKeyBySoundPack(string pack) => $"edu{pack}";
}
