namespace Orvane.UI;

/// <summary>For places that screens fill anew.</summary>
public static class Children
{
    public static void DestroyChildren(this Transform place)
    {
        for (int i = place.ChildCount; i-- > 0; )
            place.Child(i).Destroy();
    }
}
