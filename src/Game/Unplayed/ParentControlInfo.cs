using System.Security.Cryptography;
using System.Text;
using Game.Flow.Server;

namespace Game.Unplayed;

/// <summary>A short code by which parents can name their device to somebody who helps them.</summary>
public static class ParentControlInfo
{
    static string? known;

    public static string DeviceId
    {
        get
        {
            if (known is not null) return known;
            var hash = BitConverter.ToInt32(SHA256.HashData(Encoding.UTF8.GetBytes(UserManager.Uid())));
            var digits = DefaultConverter.ToString(hash).Replace("-", "").PadLeft(6, '0');
            known = digits[..6];
            Log.Info($"DeviceId : {known}");
            return known;
        }
    }
}
