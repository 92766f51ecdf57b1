using System.Globalization;

namespace Game.Core.Data;

/// <summary>Times as whole seconds since 1970, as settings and the server keep them.</summary>
public static class TimeUtil
{
    public static int NowTimeStamp() => (int)App.WallClock().ToUnixTimeSeconds();

    /// <summary>In the time zone of the device.</summary>
    public static DateTime TimeStampToDateTime(long timeStamp) => TimeZoneInfo.ConvertTime(DateTimeOffset.FromUnixTimeSeconds(timeStamp), App.TimeZone).DateTime;

    public static string TimeStampToString(long timeStamp) => TimeStampToDateTime(timeStamp).ToString("MM-dd HH:mm:ss", CultureInfo.InvariantCulture);
}
