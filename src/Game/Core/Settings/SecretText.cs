using System.Security.Cryptography;
using System.Text;

namespace Game.Core.Settings;

/// <summary>
/// One text that nobody else may read. It goes to the system's key ring; where there is none, it lies encrypted in its own file.
/// The file's rights keep other users out. Where the machine has a number of its own (<c>/etc/machine-id</c>), the encryption makes a copy of the file useless on others;
/// elsewhere it only keeps the text from whoever glances at the file.
/// </summary>
sealed class SecretText(string path)
{
    /// <summary>The file's whole content when the text itself is in the key ring.</summary>
    static ReadOnlySpan<byte> InKeyRing => "key ring"u8;
    const int SaltSize = 16, NonceSize = 12, TagSize = 16, HeadSize = SaltSize + NonceSize + TagSize;

    string? text;
    bool read;

    /// <summary>Null when there is none.</summary>
    public string? Read()
    {
        if (!read) (text, read) = (Load(), true);
        return text;
    }

    /// <summary>False when it could not be kept beyond this run.</summary>
    public bool Write(string value)
    {
        (text, read) = (value, true);
        return Guard(() =>
        {
            SafeFile.Write(path, KeyRing.Keep(path, value) ? InKeyRing : Encrypt(value), onlyForUser: true);
            return true;
        });
    }

    public void Remove()
    {
        (text, read) = (null, true);
        Guard(() =>
        {
            if (!File.Exists(path)) return true;
            KeyRing.Drop(path);
            File.Delete(path);
            return true;
        });
    }

    string? Load() => Guard(() =>
    {
        if (!File.Exists(path)) return null;
        var content = File.ReadAllBytes(path);
        return content.AsSpan().SequenceEqual(InKeyRing) ? KeyRing.Find(path) : Decrypt(content);
    });

    static byte[] Encrypt(string value)
    {
        var plain = Encoding.UTF8.GetBytes(value);
        var content = new byte[HeadSize + plain.Length];
        var (salt, nonce, tag) = Head(content);
        RandomNumberGenerator.Fill(content.AsSpan(0, SaltSize + NonceSize));
        using var aes = new AesGcm(KeyFor(salt.Span), TagSize);
        aes.Encrypt(nonce.Span, plain, content.AsSpan(HeadSize), tag.Span);
        return content;
    }

    static string Decrypt(byte[] content)
    {
        if (content.Length < HeadSize) throw new CryptographicException("it is cut off");
        var (salt, nonce, tag) = Head(content);
        var plain = new byte[content.Length - HeadSize];
        using var aes = new AesGcm(KeyFor(salt.Span), TagSize);
        aes.Decrypt(nonce.Span, content.AsSpan(HeadSize), tag.Span, plain);
        return Encoding.UTF8.GetString(plain);
    }

    static (Memory<byte> Salt, Memory<byte> Nonce, Memory<byte> Tag) Head(byte[] content) =>
        (content.AsMemory(0, SaltSize), content.AsMemory(SaltSize, NonceSize), content.AsMemory(SaltSize + NonceSize, TagSize));

    /// <summary>Belongs to this user on this machine.</summary>
    static byte[] KeyFor(ReadOnlySpan<byte> salt)
    {
        var machine = File.Exists("/etc/machine-id") ? File.ReadAllText("/etc/machine-id") : "";
        var key = new byte[32];
        HKDF.DeriveKey(HashAlgorithmName.SHA256, Encoding.UTF8.GetBytes(Environment.UserName + machine), key, salt, "token"u8);
        return key;
    }

    T? Guard<T>(Func<T> access)
    {
        try { return access(); }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or CryptographicException)
        {
            Log.Warning($"{path} can't be used: {e.Message}");
            return default;
        }
    }
}
