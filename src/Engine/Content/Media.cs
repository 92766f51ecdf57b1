namespace Engine.Content;

public static class Media
{
    public static Loading Fetch(string folder)
    {
        var loading = new Loading();
        loading.Finish();
        return loading;
    }

    public static void Free(string folder) { }

    internal static void Turn() { }
}
