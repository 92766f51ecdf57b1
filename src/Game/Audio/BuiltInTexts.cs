namespace Game.Audio;

/// <summary>The texts that the app needs before any content is loaded, or when the connection is lost.</summary>
static class BuiltInTexts
{
    const string Gear = "<sprite name=\"qr_gear0\">";

    static readonly Dictionary<string, (string English, string Russian)> Texts = new(StringComparer.Ordinal)
    {
        ["hours"] = ("h", "ч"),
        ["minutes"] = ("min", "мин"),
        ["server_down1"] = ("Please connect to the Internet.", "Пожалуйста, включите Интернет."),
        ["server_down2"] = (
            "Wuzo Land is on maintenance. Please come back later.",
            "Зимбл скоро закончит работы на сервере и вы сможете продолжить играть! Попробуйте зайти позднее."),
        ["no_internet1"] = ("Please connect to the Internet.", "Пожалуйста, включите Интернет."),
        ["no_internet2"] = (
            "We can't reach the server. Please try again later.",
            "Не получается связаться с сервером. Пожалуйста, попробуйте позже."),
        ["wuzo_still_sleep"] = ("Zimble will wake up in", "Зимблу осталось спать"),
        ["loading"] = (
            "Loading new adventures. It may take a couple of minutes.",
            "Загружаем новые игры и приключения. Это может занять несколько минут."),
        ["content_missing"] = ("Something is missing. Tap, and we will try again!", "Не всё нашлось. Нажми, и попробуем ещё раз!"),
        ["well_done"] = ("Well done!", "Молодец!"),
        ["surprise"] = ("A surprise!", "Сюрприз!"),
        ["turnOnSoundOnDevice"] = ("Turn on the sound \non your device", "Включите звук \nна своём устройстве"),
        ["qrLoc1"] = (
            $"1. Open Wuzo Land on the device you previously used to play.\n\n2. Press {Gear} to enter Parent Mode.\n\n3. Go to Settings and look for the QR code \nat the bottom of the page",
            $"1. Откройте приложение Зимбл на устройстве, на котором вы играли раньше.\n\n2. Зайдите в родительский режим, нажав {Gear}\n\n3. Перейдите во вкладку Настройки и \nвнизу страницы вы увидите QR код"),
        ["qrLoc2"] = ("Scan QR code on another device", "Отсканируйте QR-код на другом устройстве"),
        ["open_parent_mode"] = ("Tap here to open the Parent mode", "Нажмите сюда, чтобы открыть меню родителя"),
        ["enterAnswer"] = ("Enter the number:", "Введите число:"),
        ["for_parents"] = ("For parents", "Для родителей"),
        ["tapIfParent"] = ("Tap here if you are a Parent", "Нажмите здесь, если Вы родитель"),
    };

    public static IReadOnlyCollection<string> Keys => Texts.Keys;

    public static string Find(string? key, bool russian) =>
        key is null || !Texts.TryGetValue(key, out var text) ? "" : russian ? text.Russian : text.English;
}
