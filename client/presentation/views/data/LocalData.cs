namespace marro;

/// <summary>An item of an authored table that knows what it is looked up by.</summary>
public interface LocalData<out K>
{
    K GetKey();
}
