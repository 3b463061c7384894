/// <summary>An object that a <see cref="StackObjPool"/> keeps.</summary>
public interface INoKeyPoolObj
{
    /// <summary>Clears the object for its next use.</summary>
    void reset();
}
