using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>Encrypts short texts with a key that lies in a file of its own, readable by its owner only.</summary>
sealed class Secrets(string keyFile)
{
    const int NonceSize = 12,
        TagSize = 16;
    byte[]? key;

    public string KeyFile => keyFile;

    /// <summary>The text, encrypted and bound to its name, so that one value can't stand in for another.</summary>
    public string Hide(string name, string text)
    {
        key ??= ReadKey() ?? MakeKey();
        byte[] plain = Encoding.UTF8.GetBytes(text);
        byte[] sealedText = new byte[NonceSize + TagSize + plain.Length];
        RandomNumberGenerator.Fill(sealedText.AsSpan(0, NonceSize));
        using var cipher = new AesGcm(key, TagSize);
        cipher.Encrypt(
            sealedText.AsSpan(0, NonceSize),
            plain,
            sealedText.AsSpan(NonceSize + TagSize),
            sealedText.AsSpan(NonceSize, TagSize),
            Encoding.UTF8.GetBytes(name)
        );
        return Convert.ToBase64String(sealedText);
    }

    /// <summary>The text again, or null when it was altered or encrypted with another key.</summary>
    public string? Reveal(string name, string hidden)
    {
        key ??= ReadKey();
        var sealedText = new byte[hidden.Length];
        if (key == null || !Convert.TryFromBase64String(hidden, sealedText, out int length) || length < NonceSize + TagSize)
            return null;
        var plain = new byte[length - NonceSize - TagSize];
        using var cipher = new AesGcm(key, TagSize);
        try
        {
            cipher.Decrypt(
                sealedText.AsSpan(0, NonceSize),
                sealedText.AsSpan(NonceSize + TagSize, plain.Length),
                sealedText.AsSpan(NonceSize, TagSize),
                plain,
                Encoding.UTF8.GetBytes(name)
            );
            return Encoding.UTF8.GetString(plain);
        }
        catch (CryptographicException)
        {
            return null;
        }
    }

    byte[]? ReadKey() => File.Exists(keyFile) && File.ReadAllBytes(keyFile) is { Length: 32 } bytes ? bytes : null;

    byte[] MakeKey()
    {
        byte[] bytes = RandomNumberGenerator.GetBytes(32);
        SafeFile.Write(keyFile, bytes);
        return bytes;
    }
}
